/// <summary>What a purchase gives, as data. It lets a later run deliver the purchase when the screen that sold it is gone.</summary>
/// <param name="Offer">The id of the sale, round, server popup or hotel that the pack belongs to.</param>
/// <param name="Pack">The id of the pack or outfit.</param>
/// <param name="Key">The saved key that a server's offer sets.</param>
/// <param name="AllPacks">The ids of all packs in a server's window. Buying the last one completes its offer.</param>
public sealed record Goods(List<GameRewardItem> Rewards, GoodsKind Kind = GoodsKind.Plain, int Offer = 0, int Pack = 0,
    string? Key = null, int[]? AllPacks = null)
{
    /// <summary>What is of use only during a round of its event waits for one.</summary>
    public bool CanDeliverNow() => Kind switch
    {
        GoodsKind.VipPack => TimeUtils.useServerTime,
        GoodsKind.Candy or GoodsKind.DoubleCandy => EventHalloween.APIManager.HasTilesInPlay(),
        GoodsKind.WorldTourPass => EventWT.EventManagers.eventData is { IsRunning: true },
        GoodsKind.TulipPack => EventTulip.APIManager.eventData is { IsRunning: true },
        _ => true,
    };

    /// <summary>Nothing is charged for what cannot be delivered any more; the player is told why.</summary>
    public bool RefusesSale()
    {
        if (CanDeliverNow()) return false;
        RoundEnd.TellPlayer();
        return true;
    }

    /// <summary>Records the sale as its screen would have, and returns the rewards to grant.</summary>
    public List<GameRewardItem> RecordSale()
    {
        var tables = TableManager.Instance;
        switch (Kind)
        {
            case GoodsKind.Buy2Get1 when new Buy2Get1Deal(Offer, Pack).CountPurchase(): return [.. Rewards, .. Rewards];
            case GoodsKind.StarterPack: new StarterPackOffer(Offer, (STARTER_PACK)Pack).OnBuy(); break;
            case GoodsKind.BeginnerPack: BeginnerPackManager.OnBought(); break;
            case GoodsKind.VipPack: VipPackManager.OnBuy(tables.tableVipPack.GetPack(Pack)); break;
            case GoodsKind.PiggyBank: PiggyBankManager.OnBuy(); break;
            case GoodsKind.Outfit when tables.tableFashion.Find(Pack) is { } outfit: new Fashion.FashionOrder(outfit).Deliver(); break;
            case GoodsKind.DoubleCandy: DataManager.Get().halloween.DoubleCandy = true; break;
            case GoodsKind.EasterOffer: EasterDayManager.OnBuy(); break;
            case GoodsKind.TulipPack: TulipPackManager.SetBuyPackId(Offer, Pack); break;
            case GoodsKind.ServerOffer: EventPopupManager.Instance.MarkOfferBought(Offer, Key); break;
            case GoodsKind.ServerPack: EventPopupManager.Instance.MarkPackBought(Offer, Pack, AllPacks ?? [], Key); break;
            case GoodsKind.WorldTourPass: EventWT.EventManagers.SetUnlockVip(); break;
        }
        return Rewards;
    }
}
