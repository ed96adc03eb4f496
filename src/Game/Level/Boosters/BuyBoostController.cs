/*
 * Sells a pack of one booster for gems. Init has to come before a purchase, as it loads the table
 * row that the labels, the price check and the sale read. A tap on the buy button either opens an
 * offer of gems, when the player has fewer than the cost, or adds the pack, takes the gems and
 * closes the popup.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Sells a pack of one booster.</summary>
public sealed class BuyBoostController : UIPopup
{
    public Label txtTitle = null!, txtQuantity = null!, txtDes = null!, txtPrice = null!;
    public Image imgIcon = null!;
    public Button btnBuy = null!;

    BoostData boostData = new();

    public void Init(BoostType type)
    {
        // A type without a row gets a default BoostData, so the reads below do not meet null.
        boostData = TableManager.Instance.tableBooster.GetBoostData(type) ?? new();
        txtTitle.SetTextI18n(boostData.name);
        imgIcon.Picture = boostData.img;
        txtDes.SetTextI18n(boostData.des);
        txtQuantity.Text = $"x{boostData.quantity}";
        txtPrice.Text = $"{boostData.cost}";
    }

    protected override void InitEvents() => btnBuy.AddListener(OnClickBtnBuy);

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarGem());
    }

    void OnClickBtnBuy()
    {
        if (CurrencyManager.GetGem() < boostData.cost) UIUtils.OpenSmallIAP(boostData.cost);
        else Buy();
        // Reports the tap whether or not the gems were enough, but only inside a level.
        if (GamePlayManager.Instance is { inGame: true })
            GameAnalytics.TrackEventGamePlayOld("Gp_BuyBoostClickBuy",
                new() { ["boost_type"] = boostData.type, ["boost_name"] = boostData.name });
    }

    void Buy()
    {
        var type = (BoostType)boostData.type;
        CurrencyManager.AddBooster(type, boostData.quantity, raiseEvent: true, Report(), CURRENCY_CHANGE_TYPE.PURCHASE);
        // The gem cost gets its own report, which names the booster as its detail.
        var spent = Report();
        spent["detail"] = type.ToString();
        CurrencyManager.CostGem(boostData.cost, spent);
        ChapterManager.CountBoostBuyNormal(type.ToString(), boostData.quantity);
        OnHideAnimation();
    }

    static Dictionary<string, object> Report() => GameAnalytics.Purchase(TRACK_EVENT_NAME.BUY_BOOST);
}
