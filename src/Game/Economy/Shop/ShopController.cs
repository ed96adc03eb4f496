/// <summary>The shop: gems and bundles for money, boosters for gems.</summary>
public sealed class ShopController : UIPopup
{
    static readonly Latest<ShopController> instance = new();

    public static ShopController? Instance => instance.Value;

    /// <summary>The opener wants to see the packs for mini-games.</summary>
    public bool showMiniGamePack;

    protected override void OnCreate() => instance.Value = this;

    public void OpenTab(SHOP_TAB tab, bool hideShowMoreBtn, bool scrollToIapItem) { }
}
