/*
 * Sells outfits for real money, one page per offer. Init fills the pages, and the pager then
 * reports the nearest page to OnFashionSelected, which sets data, the price and the sale badge.
 * Buy starts the purchase of data; on success Grant opens the reward box and delivers the order,
 * and the claim leads to OnBuySuccess, which drops the page or closes the popup. Pages are matched
 * to listFashionData by index, so the list and the pages have to change together.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Fashion;

/// <summary>Outfits for money, a page for each. The one buy button buys the page in view, and only while that stands still.</summary>
public sealed partial class UIBuyFashion : OfferPopup
{
    const float LongestLock = 4, NearFirst = .1f, NearLast = .9f;

    public ListView pages = null!;
    public Button btnNext = null!, btnPrev = null!;
    public Node saleRoot = null!;
    public Label txtSale = null!;

    List<FashionData> listFashionData = [];
    Tween? tLockBtn;

    /// <summary>The outfit in view.</summary>
    public FashionData data { get; private set; } = null!;

    Pager Pager => pages.Get<Pager>()!;

    /// <param name="recommended">Comes into view first, and is never recommended again.</param>
    public void Init(List<FashionData> offers, FashionData? recommended)
    {
        // Has to be set before Fill, because MakePage reads the outfits from it by index.
        listFashionData = offers;
        pages.Fill(offers.Count, MakePage);
        if (recommended != null) DataManager.Get().fashion.AddListFashionShowed(recommended.id);
        // The recommended outfit has to be among the offers, and without one there must be at
        // least one offer, because the index is used to read the list.
        ShowPage(recommended == null ? 0 : offers.IndexOf(recommended));

        pages.Moved += UpdateNextBackButton;
        pages.DragBegan += () => SetPageButtons(false);
        Pager.NearestChanged += OnFashionSelected;
        Pager.Finished += _ => SetPageButtons(true);
        btnNext.AddListener(() => TurnBy(1));
        btnPrev.AddListener(() => TurnBy(-1));
    }

    Node MakePage(int index)
    {
        var page = pages.Row("fashion_item");
        page.Get<FashionView>()!.Show(listFashionData[index]);
        page.GetBelow<RewardList>()!.Show(listFashionData[index].reward);
        return page;
    }

    void ShowPage(int index)
    {
        pages.Horizontal = listFashionData.Count > 1;
        Pager.GoTo(index, atOnce: true);
        // Called directly so that data and the price are set without waiting for the pager to
        // report a change.
        OnFashionSelected(index);
        UpdateNextBackButton();
    }

    void OnFashionSelected(int index)
    {
        data = listFashionData[index];
        txtPrice.Show(data.product_id);
        saleRoot.Active = data.product_sale > 0;
        txtSale.SetTextI18n("Fashion/sale_text", "PERCENT", data.product_sale);
    }

    void UpdateNextBackButton()
    {
        // At position .5 both buttons show; above .9 the next button goes, and below .1 the
        // previous one.
        btnNext.Node.Active = listFashionData.Count > 1 && pages.HorizontalPosition <= NearLast;
        btnPrev.Node.Active = listFashionData.Count > 1 && pages.HorizontalPosition >= NearFirst;
    }

    void TurnBy(int step)
    {
        int index = listFashionData.IndexOf(data) + step;
        if (index < 0 || index >= listFashionData.Count) return;
        Pager.GoTo(index);
        // Buying is locked while the page turns, as data may change on the way. Pager.Finished
        // unlocks it; the timer does so after 4 seconds if that has not happened.
        btnBuy.Interactable = false;
        tLockBtn?.Kill();
        tLockBtn = Node.After(LongestLock, () => btnBuy.Interactable = true);
    }

    void SetPageButtons(bool on)
    {
        // Otherwise a timer left from TurnBy could unlock buying in the middle of a drag.
        tLockBtn?.Kill();
        btnBuy.Interactable = on;
        btnNext.Interactable = on;
        btnPrev.Interactable = on;
    }

    protected override void Buy()
    {
        // Kept in a local because data can move to another page before the store answers, and the
        // callback must grant what was paid for.
        var outfit = data;
        // A new list, so the outfit's own reward list does not grow.
        List<GameRewardItem> rewards = [.. outfit.reward, new() { type = RewardType.FASHION, fashion_id = outfit.id }];
        IAPManager.Instance.BuyProduct(outfit.product_id, () => Grant(outfit, rewards), null, outfit.product_price,
            "BUY_FASHION", "BUY_FASHION", new(rewards, GoodsKind.Outfit, Pack: outfit.id));
    }

    void Grant(FashionData outfit, List<GameRewardItem> rewards)
    {
        UIUtils.CreatRewardBox(new() { rewards = rewards, onClaim = () => OnBuySuccess(outfit) },
            new()
            {
                ["change_type"] = TRACK_EVENT_NAME.BUY_FASHION,
                ["location"] = "Map",
                ["des"] = outfit.id,
                ["item_id"] = "fashion_" + outfit.id,
            });
        // Delivery does not wait for the claim, which only sends the event and updates the pages.
        new FashionOrder(outfit).Deliver();
    }

    void OnBuySuccess(FashionData outfit)
    {
        GameAnalytics.TrackEvent("FashionBuyIAP", new()
        {
            ["item_id"] = $"{outfit.id}",
            ["char_type"] = outfit.Wearer.ToString(),
            ["product_id"] = outfit.product_id,
            ["product_price"] = $"{outfit.product_price}",
        });
        // The popup may be gone by the time the reward is claimed, and with a single offer nothing
        // would be left to show.
        if (!Alive || listFashionData.Count == 1)
        {
            CloseIfOpen();
            return;
        }
        int index = listFashionData.IndexOf(outfit);
        listFashionData.Remove(outfit);
        pages.Fill(listFashionData.Count, MakePage);
        // Count is already one lower here. Of three offers, buying index 2 gives 2 >= 1 and shows
        // page 1, index 1 shows page 0, and index 0 stays at 0.
        ShowPage(index >= listFashionData.Count - 1 ? Math.Max(0, index - 1) : index);
    }
}
