/// <summary>One pack in one buy-2-get-1 sale: its second purchase earns a third pack, once.</summary>
sealed record Buy2Get1Deal(int SaleEventId, int PackId)
{
    public const int Needed = 2;

    public int PurchaseCount => DataManager.Get().common.GetInt(CountKey);

    string CountKey => $"iapc_{SaleEventId}_{PackId}";

    /// <summary>Null if no running sale lists the pack, or its gift was given.</summary>
    public static Buy2Get1Deal? Find(int packId)
    {
        int sale = EventPopupManager.Instance.HasIAPPackSale(packId);
        return sale == -1 || EventBuy2Get1Manager.IsClaimReward(sale, packId) ? null : new(sale, packId);
    }

    public Goods GoodsFor(List<GameRewardItem> rewards) => new(rewards, GoodsKind.Buy2Get1, SaleEventId, PackId);

    /// <summary>True if this purchase has earned the gift, which then counts as given.</summary>
    public bool CountPurchase()
    {
        if (EventBuy2Get1Manager.IsClaimReward(SaleEventId, PackId)) return false;
        int count = PurchaseCount + 1;
        bool earned = count >= Needed;
        DataManager.Get().common.SetInt(CountKey, earned ? 0 : count);
        if (earned) EventBuy2Get1Manager.SetClaimRewardPack(SaleEventId, PackId);
        return earned;
    }
}
