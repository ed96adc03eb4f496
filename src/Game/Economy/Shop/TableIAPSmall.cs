public sealed class TableIAPSmall
{
    public List<IAPSmallData> configs = [];

    /// <summary>The two packs of the last band that fits. Without one, the sixth and fifth from the end.</summary>
    public (IAPItemData First, IAPItemData Second) ChoosePacks(List<IAPItemData> packs, int gemNeed)
    {
        if (configs.FindLast(Fits) is not { show_pack1: not -1, show_pack2: not -1 } band) return (packs[^6], packs[^5]);
        return (Find(band.show_pack1)!, Find(band.show_pack2)!);

        bool Fits(IAPSmallData band)
        {
            if (Find(band.check_pack1) is not { } low || Find(band.check_pack2) is not { } high) return false;
            return band.type == -1 ? gemNeed < Gems(low) : Gems(low) <= gemNeed && gemNeed < Gems(high);
        }

        IAPItemData? Find(int id) => packs.Find(pack => pack.id == id);
        static int Gems(IAPItemData pack) => IAPItem.OnOffer(pack).rewards[0].number;
    }
}
