namespace Decorate;

/// <summary>An item of a decoration stage, as its area's file lists it.</summary>
public sealed class ItemInfor
{
    public const int Variants = 3;

    public int item_id;

    /// <summary>Cards spent on the first variant, and the score for it.</summary>
    public int card_require;

    /// <summary>Gems for each further variant; 0 makes them free.</summary>
    public int price;

    /// <summary>Its icons are this name with "-1" to "-3".</summary>
    public string img_preview = "";

    /// <summary>Its looks in the scene are named likewise; "-0" is the look before it is decorated.</summary>
    public string img_load = "";
}
