namespace Decorate;

/// <summary>An item of a decoration stage, as its area's file lists it.</summary>
public sealed class ItemInfor
{
    public int item_id;

    /// <summary>Cards spent on the first variant, and the score for it.</summary>
    public int card_require;

    /// <summary>Gems for each further variant.</summary>
    public int price;
    public string img_preview = "";
    public string img_load = "";

    public ItemInfor Clone() => (ItemInfor)MemberwiseClone();
}
