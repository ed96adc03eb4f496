/*
 * Fills a shop cell from one booster row and handles its purchase with gems. BoostController calls
 * Init once after making the cell, and everything else reads the row stored there. A purchase
 * takes the gems, adds the boosters, plays the rising icon and counts the purchase; too few gems
 * lead to the small gem offer instead. The owned amount is refreshed by BoostChangeEvent, not by
 * the purchase itself.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Sells a pack of one booster for gems, or tells where the booster unlocks.</summary>
public sealed class BoostItem : BundleBase
{
    const float Rise = 150, RiseSeconds = .8f;

    public Node lockRoot = null!, unlockRoot = null!;
    public Image imgIcon = null!, imgQuantity = null!;
    public Label txtName = null!, txtPrice = null!, txtPriceDis = null!, txtQuantity = null!, txtYouHave = null!;
    public Button btnBuy = null!, btnBuyDis = null!, btnInfor = null!;

    BoostData boostData = null!;

    public BoostType Type => (BoostType)boostData.type;

    /// <summary>
    /// Call it once per cell, since it adds listeners. The lock is read only here, so a booster
    /// that unlocks later does not change a cell already built.
    /// </summary>
    public void Init(BoostData data, BoostController controller)
    {
        boostData = data;
        unlockRoot.Active = BoostManager.IsUnLock(Type);
        lockRoot.Active = !unlockRoot.Active;
        txtName.SetTextI18n(data.name);
        imgIcon.Sprite = CommonResources.GetSpriteCommonAtlas(data.img);
        imgQuantity.Sprite = CommonResources.GetSpriteCommonAtlas(data.img_quantity);
        txtPrice.Text = $"{data.cost_shop}";
        txtPriceDis.Text = txtPrice.Text;
        txtQuantity.Text = $"x{data.quantity_shop}";
        UpdateQuantity();

        btnBuy.AddListener(OnClickBtnBuy);
        btnBuyDis.AddListener(OnClickBtnBuyDis);
        // The position is read at the tap, not now, so the hint appears where the list has been
        // scrolled to.
        btnInfor.AddListener(() => controller.CreateHintText(data, Node.WorldPosition));
        this.ListenUntilDestroyed<BoostChangeEvent>(_ => UpdateQuantity());
    }

    void UpdateQuantity() => txtYouHave.SetTextI18n("Booster/you_have", "NUM", CurrencyManager.GetBoosterQuantity(Type));

    void OnClickBtnBuyDis() => UIUtils.ShowMsgBox(new()
    {
        title = boostData.name,
        message = "Booster/unlock_at",
        msgI18n_params = new() { ["LEVEL"] = $"{boostData.unlockAtLvl}", ["HOTEL_NAME"] = GameUtils.GetHotelName(boostData.hotelId) },
        yesText = "OK",
    });

    void OnClickBtnBuy()
    {
        // At a cost of 50, a player with 30 gems lacks 20 and is offered packs for 20; nothing is
        // spent. With exactly 50 the difference is 0 and the purchase goes on.
        int missing = boostData.cost_shop - CurrencyManager.GetGem();
        if (missing > 0)
        {
            UIUtils.OpenSmallIAP(missing);
            return;
        }
        CurrencyManager.CostGem(boostData.cost_shop, Report());
        CurrencyManager.AddBooster(Type, boostData.quantity_shop, raiseEvent: true, Report(), CURRENCY_CHANGE_TYPE.PURCHASE);
        LetIconRise();
        ChapterManager.CountBoostBuyNormal(Type.ToString(), boostData.quantity_shop);
    }

    /// <summary>
    /// Moves and fades a copy, so the cell keeps its own icon. Both motions take the same time, and
    /// the copy is destroyed when the move ends.
    /// </summary>
    void LetIconRise()
    {
        var copy = imgIcon.Node.Copy();
        copy.Get<Image>()!.Sprite = imgIcon.Sprite;
        copy.MoveTo(copy.Position + new Vector2(0, Rise), RiseSeconds).Then(copy.Destroy);
        copy.FadeTo(0, RiseSeconds).Eased(Ease.In);
        AudioManager.Instance.PlayAudio(AudioConstant.Clean_Done);
    }

    /// <summary>
    /// Builds a new dictionary for each call, so setting the detail leaves the one from
    /// GameAnalytics unchanged.
    /// </summary>
    static Dictionary<string, object> Report() => new(GameAnalytics.Purchase(TRACK_EVENT_NAME.BUY_BOOST)) { ["detail"] = "SHOP" };
}
