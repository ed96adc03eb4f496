/// <summary>A product as the store knows it.</summary>
public sealed class IAPModel
{
    public string id = "";

    /// <summary>0 consumable, 1 for ever, 2 subscription.</summary>
    public int type;
}
