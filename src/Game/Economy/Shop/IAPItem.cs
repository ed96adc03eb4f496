using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The cell of a gem pack. It can also stand for the packs that are not shown yet.</summary>
public class IAPItem : Component
{
    const float CountSeconds = .8f, CountZoom = 1.5f;

    public Button btnBuy = null!, btnViewMore = null!;
    public StorePrice txtPrice = null!;
    public Image imgIcon = null!;
    public Label txtGem = null!, txtCurrentBuyCount = null!;
    public Node itemRoot = null!, saleEventRoot = null!;

    /// <summary>The badge of the buy-2-get-1 sale.</summary>
    public Node salex2Root = null!;

    Buy2Get1Deal? deal;
    bool hasGiftToShow;

    public IAPItemData data { get; private set; } = null!;

    protected virtual Node TouchBlock => ShopController.Instance!.touchBlock;
    protected virtual bool JoinsBuy2Get1 => true;

    /// <summary>The row that a sale of the server puts in place of the table's, or the table's.</summary>
    public static IAPItemData OnOffer(IAPItemData row) => EventPopupManager.Instance.FindIAPItemData(row.id) ?? row;

    protected override void OnCreate()
    {
        btnBuy.AddListener(OnClickBtnBuy);
        EventDispatcher.onBuy2Get1Update += UpdateBuy2Get1Ui;
        WhenDestroyed(() => EventDispatcher.onBuy2Get1Update -= UpdateBuy2Get1Ui);
    }

    public virtual void Init(IAPItemData row)
    {
        data = OnOffer(row);
        saleEventRoot.Active = data != row;
        txtGem.Text = $"{data.rewards[0].number}";
        imgIcon.Sprite = CommonResources.GetSpriteShopAtlas(data.image);
        txtPrice.Show(data.productId);
        ShowDeal(JoinsBuy2Get1 ? Buy2Get1Deal.Find(data.id) : null);
    }

    void ShowDeal(Buy2Get1Deal? current)
    {
        deal = current;
        salex2Root.Active = deal != null;
        ShowCount(deal?.PurchaseCount ?? 0);
    }

    public void ShowViewMore(Action onClick)
    {
        itemRoot.Active = false;
        btnViewMore.Node.Active = true;
        btnViewMore.AddListener(onClick);
    }

    public void HideViewMore()
    {
        itemRoot.Active = true;
        btnViewMore.Node.Active = false;
    }

    void OnClickBtnBuy()
    {
        // The sale may end while the store asks the player.
        var atTap = deal;
        Buy(atTap?.GoodsFor(data.rewards) ?? new(data.rewards), onBought: () => CheckAddPurchaseCount(atTap));
    }

    protected virtual void Buy(Goods goods, Action onBought) => ShopController.Instance!.BuyProduct(data.productId, goods, data.price,
        ShopController.Report(TRACK_EVENT_NAME.BUY_IAP_GEM, data.productId), "IAP", data.name, onBought, CheckShowRewardBuy2Get1);

    /// <summary>Reads the deal again, since the small offer sells the same packs over the open shop.</summary>
    void UpdateBuy2Get1Ui(int timeRemaining)
    {
        // A cell that has just earned its gift has no deal, and its badge stays until the gift is shown.
        if (deal != null) ShowDeal(timeRemaining > 0 ? Buy2Get1Deal.Find(data.id) : null);
    }

    /// <summary>Grants the free pack with the purchase that earns it, so that quitting before it is shown does not lose it.</summary>
    void CheckAddPurchaseCount(Buy2Get1Deal? atTap)
    {
        if (atTap?.CountPurchase() != true) return;
        GameUtils.SaveListGameRewardItem(data.rewards, raiseEvent: false,
            ShopController.Report(TRACK_EVENT_NAME.BUY2GET1, data.productId));
        deal = null;
        hasGiftToShow = true;
    }

    protected void CheckShowRewardBuy2Get1()
    {
        if (!Alive) return;
        if (deal != null) ShowCount(deal.PurchaseCount);
        if (!hasGiftToShow) return;
        // The end of the sale has hidden it.
        salex2Root.Active = true;
        TouchBlock.Active = true;
        txtCurrentBuyCount.Node.ScaleTo(CountZoom, CountSeconds).Eased(Ease.InOut).Then(() => txtCurrentBuyCount.Node.Scale = Vector2.One);
        Node.Count(Buy2Get1Deal.Needed - 1, Buy2Get1Deal.Needed, CountSeconds, ShowCount).Eased(Ease.Linear).Then(ShowGift);
    }

    void ShowGift()
    {
        TouchBlock.Active = false;
        UIUtils.CreatRewardBox(new()
        {
            rewards = data.rewards,
            addReward = false,
            headerText1 = I18nExtension.GetTextI18n("buy2get1_giftbox_title"),
            onClaim = () =>
            {
                hasGiftToShow = false;
                salex2Root.Active = false;
            },
        });
    }

    void ShowCount(int count) => txtCurrentBuyCount.SetTextI18n("Shop/buy2get1_number",
        new Dictionary<string, string> { ["NUM1"] = $"{count}", ["NUM2"] = $"{Buy2Get1Deal.Needed}" });
}
