/*
 * Offer looks up the booster's row and shows the panel, OnShow fills it from that row, and both
 * ways of paying end in Deliver. Since only Offer sets the row, the panel has to be opened through
 * it: Show alone would find no row the first time.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Sells a booster that has run out: a pack for gems, or a smaller one for a video.</summary>
public sealed class MiniGameBuyBoost : MiniGamePanel
{
    const TRACK_EVENT_NAME ForGems = TRACK_EVENT_NAME.BUY_MINIGAME_BOOST;

    public Label txtTitle = null!, txtDes = null!, txtPrice = null!, txtQuantity = null!, txtForVideo = null!;
    public Image imgOffer = null!;
    public Button btnGem = null!, btnAds = null!, btnClose = null!;

    /// <summary>A tap beside the panel closes it.</summary>
    public bool closesOutside;

    /// <summary>The video button is shown even when no video is ready.</summary>
    public bool alwaysOffersVideo;

    MiniGameBoostData row = null!;

    BoostType Type => (BoostType)row.type;

    protected override void OnCreate()
    {
        btnGem.AddListener(OnClickBtnBuy);
        btnAds.AddListener(OnClickBtnAds);
        btnClose.AddListener(Hide);
        if (closesOutside) shade!.Node.Add(new Button { PressedScale = 1 }).Get<Button>()!.AddListener(Hide);
    }

    public void Offer(BoostType type)
    {
        // A type without a row opens nothing and leaves the last row in place.
        if (TableManager.Instance.tableMiniGameBooster.GetMiniGameBoostData(type) is not { } found) return;
        row = found;
        Show();
    }

    protected override void OnShow()
    {
        txtTitle.SetTextI18n(row.name);
        txtDes.SetTextI18n(row.des);
        txtPrice.Text = row.cost.ToString();
        txtQuantity.Text = "x" + row.quantity;
        txtForVideo.Text = "x" + row.quantity_ads;
        imgOffer.Sprite = CommonResources.GetSpriteCommonAtlas(row.img);
        // Decided anew at each showing, as a video may have become ready since.
        btnAds.Node.Active = alwaysOffersVideo || AllAdsManager.Instance.IsCanShowRewardedVideo();
        ShowOnTopBar(static bar => bar.ShowTopBarGem());
    }

    void OnClickBtnBuy()
    {
        // At a price of 50, 49 gems lead to OpenSmallIAP and 50 buy the pack. In the first case
        // nothing is delivered and this panel is not hidden.
        if (CurrencyManager.GetGem() < row.cost)
        {
            UIUtils.OpenSmallIAP(row.cost);
            return;
        }
        Deliver(row.quantity, GameAnalytics.Purchase(ForGems), CURRENCY_CHANGE_TYPE.PURCHASE);
        CurrencyManager.CostGem(row.cost, new(GameAnalytics.Purchase(ForGems)) { ["detail"] = Type });
        Hide();
    }

    void OnClickBtnAds()
    {
        var traits = Game.Traits;
        // Delivery sits in the callback given to WatchVideo, so the tap itself adds no boosters.
        WatchVideo(btnAds, traits.BoostPlacement, traits.BoostClickEvent ?? $"WATCH_ADS_BOOST{row.name}_CLICK", () =>
        {
            // Boosters that count as earned carry no purchase report.
            if (traits.IsVideoBoostEarned) Deliver(row.quantity_ads, null, CURRENCY_CHANGE_TYPE.EARN);
            else Deliver(row.quantity_ads, GameAnalytics.Purchase(TRACK_EVENT_NAME.BUY_MINIGAME_BOOST_ADS), CURRENCY_CHANGE_TYPE.PURCHASE);
            Hide();
        });
    }

    void Deliver(int quantity, Dictionary<string, object>? report, CURRENCY_CHANGE_TYPE changeType)
    {
        DataMiniGame.AddMiniGameBooster(Type, quantity, raiseEvent: true, report, changeType);
        ChapterManager.CountMinigameBuyItemShop(quantity);
    }
}
