/*
 * Sells one kind of goods for rubies, set by InitData, which must run before anything else reads
 * the model. A tap pays in rubies if there are enough; otherwise OfferConversion opens a popup
 * whose consent leads to PayWithGems. Both ways charge first and meet in AddRewardBuy, which hands
 * over the goods and refreshes the row.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A row of the ruby shop. Missing rubies can be paid in gems.</summary>
public sealed class MiniShopItem : Component
{
    const float RiseBy = 80, RiseSeconds = .7f;

    public Label txtName = null!, txtNumber = null!, txtOwned = null!, txtButton = null!;
    public Image imgGoods = null!;
    public Button btnBuy = null!;

    /// <summary>The template of what rises from the icon after a purchase.</summary>
    public RewardItem bought = null!;

    ShopMiniGameModel modelShop = null!;

    GameRewardItem Goods => new(modelShop.type, modelShop.number);

    /// <summary>
    /// Tickets and game boosters have counters of their own, so they are tried first; other kinds
    /// fall through to the general reward count.
    /// </summary>
    int Owned => modelShop.type == RewardType.TICKET_MINI_GAME ? DataMiniGame.GetTicket()
        : RewardKinds.MiniGameBoosterOf(modelShop.type) is { } booster ? DataMiniGame.GetMiniGameBoosterQuantity(booster)
        : CurrencyManager.GetGameRewardQuantity(modelShop.type, -1);

    public void InitData(ShopMiniGameModel model)
    {
        modelShop = model;
        Node.Name = model.type.ToString();
        Node.Active = true;
        txtName.SetTextI18n(model.key_name);
        txtNumber.Text = "x" + model.number;
        txtButton.Text = model.cost.ToString();
        imgGoods.Sprite = Goods.GetIcon();
        btnBuy.AddListener(OnClickBtnBuy);
        ShowOwned();
    }

    void ShowOwned() => txtOwned.SetTextI18n("Booster/you_have", "NUM", Owned);

    void OnClickBtnBuy()
    {
        int rubies = DataMiniGame.GetNumRuby();
        if (rubies < modelShop.cost)
        {
            OfferConversion(rubies);
            return;
        }
        DataMiniGame.CostRuby(modelShop.cost, Report());
        AddRewardBuy();
        ChapterManager.CountMinigameBuyItemShop(modelShop.number);
    }

    void OfferConversion(int rubies)
    {
        int ratio = TableManager.Instance.tableShopMiniGame.convert_ratio;
        // Without a positive ratio there is no offer, which also keeps the division below from
        // failing on zero.
        if (ratio <= 0) return;
        int missing = modelShop.cost - rubies;
        // Rounded up so that the gems cover all missing rubies. At a cost of 50 with 12 rubies and
        // a ratio of 10, 38 are missing and 4 gems are asked, where plain division would give 3.
        int gems = (missing + ratio - 1) / ratio;
        PopupManager.Instance.OpenPopup<UIConvertRuby>(UIConstants.UIConvertRuby,
            popup => popup.Init(missing, gems, rubies, () => PayWithGems(gems, rubies)));
    }

    /// <summary>
    /// Takes the gems and all rubies counted at the tap. The gem check comes first, so a player who
    /// is short loses nothing and is sent to the gem purchase instead.
    /// </summary>
    void PayWithGems(int gems, int rubies)
    {
        if (CurrencyManager.GetGem() < gems)
        {
            UIUtils.OpenSmallIAP(gems);
            return;
        }
        CurrencyManager.CostGem(gems, Report());
        DataMiniGame.CostRuby(rubies, Report());
        AddRewardBuy();
    }

    Dictionary<string, object> Report() =>
        new(GameAnalytics.Purchase(TRACK_EVENT_NAME.BUY_MINIGAME_BOOST_SHOP)) { ["reward_type"] = modelShop.type, ["is_convert"] = "1" };

    void AddRewardBuy()
    {
        if (modelShop.IsSoldKind) GameUtils.SaveGameRewardItem(Goods, raiseEvent: true, new() { ["change_type"] = "BUY_BOOST_MINI_SHOP" });
        // Counts only kinds that map to a booster up to DoubleIncome in the enum's order, so
        // reordering BoostType would change what counts.
        if (RewardKinds.BoosterOf(modelShop.type) is { } booster and <= BoostType.DoubleIncome)
            ChapterManager.CountBoostBuyNormal(booster.ToString(), modelShop.number);
        AchievementManager.CountSpendRuby(modelShop.cost);
        // Reads the count again, so it has to follow the save above.
        ShowOwned();
        ShowRising();
    }

    void ShowRising()
    {
        // A copy rises and is destroyed on arrival, which leaves the template in place for the
        // next purchase.
        var copy = bought.Node.Copy();
        copy.Active = true;
        copy.Get<RewardItem>()!.SetData(Goods);
        copy.FadeTo(0, RiseSeconds).Eased(Ease.In);
        copy.MoveAtTo(copy.At + new Vector2(0, RiseBy), RiseSeconds).Then(copy.Destroy);
    }
}
