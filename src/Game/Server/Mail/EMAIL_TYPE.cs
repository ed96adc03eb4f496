/// <summary>The numbers are those on the wire; unknown ones count as normal mail.</summary>
public enum EMAIL_TYPE
{
    NORMAL = 0,
    GIFT = 1,
    IMPORTANT = 2,

    /// <summary>Sets balances and progress once the player has confirmed.</summary>
    FORCESET = 3,

    /// <summary>The same without asking; it is never listed.</summary>
    FORCESET_NO_CONFIRM = 4,
}
