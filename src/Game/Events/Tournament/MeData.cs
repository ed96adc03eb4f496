namespace EventHT;

/// <summary>The player's standing in one tournament.</summary>
public sealed class MeData
{
    public int score;

    /// <summary>1 once the player has joined a group.</summary>
    public int is_unlocked;
}
