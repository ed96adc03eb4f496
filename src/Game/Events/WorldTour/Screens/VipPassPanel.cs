/*
 * Shows the price and the total rewards of the VIP pass and runs its purchase. Show stores the
 * caller's callback and fills in the texts, and the buy button starts the purchase through
 * IAPManager. OnBought then unlocks the pass, hides the panel and calls back to the screen.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventWT;

/// <summary>Sells the VIP pass, with the sum of what the whole track pays.</summary>
public sealed class VipPassPanel : Component
{
    public Node card = null!;
    public Button btnBuy = null!, btnBack = null!, btnBehind = null!;
    public StorePrice txtPrice = null!;
    public Label txtSale = null!, txtGems = null!, txtBoosters = null!, txtCards = null!;

    /// <summary>
    /// Replaced at each Show, so only the latest caller hears of the purchase.
    /// </summary>
    Action? onBought;

    protected override void OnStart()
    {
        btnBuy.AddListener(OnClickBtnBuy);
        btnBack.AddListener(Hide);
        btnBehind.AddListener(Hide);
    }

    /// <param name="onBought">Not called if the panel is gone by then.</param>
    public void Show(Action onBought)
    {
        this.onBought = onBought;
        Node.Active = true;
        card.BounceIn(Node);
        txtPrice.Show(EventManagers.data.productId);
        txtSale.Text = $"{EventManagers.data.sale}%";
        SetGemBoostAll();
    }

    void SetGemBoostAll()
    {
        txtGems.Text = Total(RewardType.Gem, RewardType.Gem);
        txtBoosters.Text = Total(RewardType.SuperStaff, RewardType.DoubleIncome);
        txtCards.Text = Total(RewardType.CardSuperMachine, RewardType.CardGenie);
    }

    /// <summary>
    /// Adds up the free and the paid rewards of all slots whose type lies from first to last, both
    /// included. It therefore depends on the order of RewardType: a type inserted within a range
    /// joins its sum. Gem rewards of 10 and 20 give "x30", and no match gives "x0".
    /// </summary>
    static string Total(RewardType first, RewardType last) => "x" + EventManagers.data.reward_data.Values
        .SelectMany(static slot => slot.reward_free.Concat(slot.reward_buy))
        .Where(reward => first <= reward.type && reward.type <= last)
        .Sum(static reward => reward.number);

    void Hide() => Node.Active = false;

    void OnClickBtnBuy()
    {
        if (!UIUtils.RequireInternet()) return;
        var table = EventManagers.data;
        string name = $"BUY_EVENT_WT_{EventManagers.eventData?.id ?? 0}";
        IAPManager.Instance.BuyProduct(table.productId, OnBought, null, table.price, "BUY_EVENT_WT", name,
            new([], GoodsKind.WorldTourPass));
    }

    void OnBought()
    {
        // Comes before the Alive check, so that a purchase completed after the panel is gone still
        // unlocks the pass; only the display is skipped.
        EventManagers.SetUnlockVip();
        if (!Alive) return;
        Hide();
        onBought?.Invoke();
    }
}
