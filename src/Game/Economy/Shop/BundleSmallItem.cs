/// <summary>A card of two packs, one above the other.</summary>
public class BundleSmallItem : BundleBase
{
    public IAPItem iapItem = null!, iapItem2 = null!;

    /// <param name="data2">Null after the last row of the table.</param>
    public void Init(IAPItemData data1, IAPItemData? data2)
    {
        iapItem.Init(data1);
        iapItem2.Node.Active = data2 != null;
        if (data2 != null) iapItem2.Init(data2);
    }
}
