/*
 * Sells one pack of a server popup and shows it as available or purchased. The state is read from
 * saved data by popup and pack id, at the start and again once a purchase is recorded. When the
 * reward box closes, the window checks whether all its packs are bought.
 */
using Lobbyhop.Host.Interface;

/// <summary>One of several packs that a server popup sells, each once.</summary>
public sealed class EventPopupPackItem : EventPopupControl
{
    public int pack_id = 1;
    public Node availableRoot = null!, purchasedRoot = null!;
    public Button btnBuy = null!;

    public bool isBought => EventPopupManager.IsBuyPackItem(PopupId, pack_id);

    protected override void OnStart()
    {
        base.OnStart();
        btnBuy.AddListener(BuyPack);
        UpdateUi();
    }

    void UpdateUi()
    {
        // A purchase may be granted after the window is gone.
        if (!Alive) return;
        availableRoot.Active = !isBought;
        purchasedRoot.Active = isBought;
    }

    void BuyPack()
    {
        if (UIUtils.RequireInternet() && this["product_id"] is { Length: > 0 } product) Buy(product, Window.CheckBuyAllPack, UpdateUi);
    }

    /// <summary>
    /// Carries the ids of all the window's packs, so that the last one bought can be recognised
    /// without the window.
    /// </summary>
    protected override Goods GoodsOf(List<GameRewardItem> rewards) => new(rewards, GoodsKind.ServerPack, PopupId, pack_id, SuccessKey,
        AllPacks: [.. Window.listEventPopupPackItems.Select(static cell => cell.pack_id)]);
}
