/*
 * Fills the detail panel for one item in one of four states: locked, for sale, complete or being
 * delivered. Init runs at each selection and each refresh, reads the state from the item's
 * progress and shows the matching part. A press on the buy button goes to the gem shop, to the
 * offer to convert, or straight to Buy. A purchase is reported to the controller, which selects
 * the item again and so brings control back to Init.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The selected item: what its next level brings and costs, or how far its delivery is.</summary>
public sealed partial class UpgradeDetailController : Component
{
    UpgradeController controller = null!;
    UpgradeItem selectedItem = null!;
    Vector2 usualPictureSize;

    public Label txtName = null!, txtDes = null!, txtUnlock = null!, txtDeliverTime = null!;
    public Image imgItem = null!;
    public Node lockRoot = null!, availableRoot = null!, fullRoot = null!, countDownRoot = null!;
    public Button btnUpgrade = null!;
    public PriceTag upgradePrice = null!;
    public List<UpgradePropertyItem> upgradePropertyItems = [];

    /// <summary>
    /// Can be read only after Init has set the selected item.
    /// </summary>
    UpgradeProgress Item => selectedItem.Progress;

    /// <summary>
    /// Kept before ShowPicture first changes the size, as rows without a width return to it.
    /// </summary>
    protected override void OnCreate() => usualPictureSize = imgItem.Node.SizeDelta;

    protected override void OnStart()
    {
        // Added once; the handlers look up the selected item when pressed, so a new selection
        // needs no new listeners.
        btnUpgrade.AddListener(OnClickBtnUpgrade);
        btnSpeedUp.AddListener(OnClickBtnSpeedUp);
        foreach (var offer in AdOffers) offer.AddListener(() => OnClickBtnAds(offer));
    }

    public void Init(UpgradeItem selected, UpgradeController parent)
    {
        (selectedItem, controller) = (selected, parent);
        var (state, current, next) = (Item.GetUpgradeStateEnum(), Item.Current, Item.Next);
        txtName.Text = UpgradeUtils.GetItemNameI18N(Item.HotelId, Item.ItemId);
        txtDes.SetTextI18n($"Upgrade/{parent.upgradeArgs.data.prefix_multi}upgr_des_{Item.HotelId}_{Item.ItemId}");
        // The saved level rises at the purchase, so during a delivery Current is already the level
        // on its way. After buying level 3 the panel compares 2 with 3, and once it has arrived, 3
        // with 4.
        if (state == Upgrade_State.Count_Down) ShowProperties(Item.Previous, current);
        else ShowProperties(current, next);
        ShowPicture(state == Upgrade_State.Available ? next : current);

        lockRoot.Active = state == Upgrade_State.Lock;
        availableRoot.Active = state == Upgrade_State.Available;
        fullRoot.Active = state == Upgrade_State.Full;
        countDownRoot.Active = state == Upgrade_State.Count_Down;
        txtUnlock.SetTextI18n("Upgrade/txt_unlock", "LEVEL", current.unlockAt);
        // Ends the countdown of the item shown before. Otherwise a new one would run beside it,
        // and the old routine could no longer be ended.
        StopTicking();
        if (state == Upgrade_State.Available) ShowOffer(next);
        if (state == Upgrade_State.Count_Down) ShowDelivery();
    }

    void ShowProperties(UpgradeData current, UpgradeData next)
    {
        foreach (var row in upgradePropertyItems)
        {
            // Only rows that are shown get values; the hidden ones keep their old texts.
            row.Node.Active = UpgradePropertyItem.Matters(row.property, current, next);
            if (row.Node.Active) row.Init(current, next, Item.Max);
        }
    }

    void ShowPicture(UpgradeData row)
    {
        imgItem.Picture = GamePlay.ResourceManager.Instance.GetSpriteGameplay(row.img);
        imgItem.Node.SizeDelta = row.iconWidth > 0 ? new(row.iconWidth, row.iconHeight) : usualPictureSize;
        imgItem.Node.At = new(row.iconPosX, row.iconPosY);
        imgItem.Node.Opacity = 0;
        imgItem.Node.FadeTo(1, .5f);
    }

    void ShowOffer(UpgradeData next)
    {
        upgradePrice.Show(Item.HotelId, next.costCoin, next.costGem);
        if (next.timeDelivery <= 0) txtDeliverTime.SetTextI18n("Upgrade/delivered_instantly");
        else txtDeliverTime.SetTextI18n("Upgrade/delivered_in", "TIME", UpgradeUtils.GetDeliveryTimeFormat(next.timeDelivery));
    }

    /// <summary>Buys the next level. Where coins are missing, gems may make up for them.</summary>
    void OnClickBtnUpgrade()
    {
        // The state is read again, since it may have changed after the panel was drawn.
        if (Item.GetUpgradeStateEnum() != Upgrade_State.Available) return;
        var order = new UpgradeOrder(Item.HotelId, Item.Next);
        // The level's own gem price is checked before any conversion. At 100 coins and 5 gems, a
        // player with 3 gems goes to the shop. One with 5 gems and 60 coins lacks 40 coins, and at
        // a rate of 10 is offered the level for 5 + 4 = 9 gems.
        if (CurrencyManager.GetGem() < Item.Next.costGem) UIUtils.OpenSmallIAP(Item.Next.costGem);
        else if (order.MissingCoins > 0) OfferToConvert(order);
        else Buy(order);
    }

    void OfferToConvert(UpgradeOrder order) =>
        PopupManager.Instance.OpenPopup<UpgradeConvertController>(UIConstants.UIUpgradeConvert, popup =>
        popup.Init(Item.HotelId, order.MissingCoins, order.Gems, CurrencyManager.GetCoin(Item.HotelId), () => Buy(order)));

    void Buy(UpgradeOrder order)
    {
        // The order works out its gems at this moment, so an accepted conversion can still end in
        // the shop.
        if (order.Buy()) controller.OnUpgradeSuccess(selectedItem);
        else UIUtils.OpenSmallIAP(order.Gems);
    }

    public void PressUpgrade() => btnUpgrade.Click();

    public void PressSpeedUp()
    {
        // Does nothing unless the button is on screen.
        if (btnSpeedUp.Node.ActiveInTree) OnClickBtnSpeedUp();
    }
}
