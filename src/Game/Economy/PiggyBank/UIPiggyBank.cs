/*
 * Shows how much the piggy bank holds against the current pack's limits and sells that content as
 * gems. OnShow reads the pack first, since the texts, the scale and the purchase depend on it,
 * then draws the fixed parts and calls ShowAmount for the changing ones. Missing decides which of
 * the two buy buttons is visible and guards Buy once more. After payment Grant opens the reward
 * box and tells PiggyBankManager of the purchase.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Shows how full the piggy bank is, and sells what is in it.</summary>
public sealed class UIPiggyBank : OfferPopup
{
    /// <summary>The marks of the scale: empty, enough to buy, full.</summary>
    public PiggyBankProgress progress1 = null!, progress2 = null!, progress3 = null!;
    public Image imgProgress = null!;
    public Person pig = null!;
    public UIPiggyBankInfor uiPiggyBankInfor = null!;
    public Button btnBuyDis = null!, btnInfor = null!;
    public StorePrice txtPriceDis = null!;
    public Label txtContent = null!, txtQuantity = null!, txtGemAddNormal = null!, txtGemAddHard = null!;
    public Countdown timerRoot = null!;

    PiggyBankData currentPack = null!;

    /// <summary>
    /// Read anew at each use, so it follows the bank while the popup is open. With an unlock amount
    /// of 300, a bank of 180 gives 120, and one of 350 gives -50; zero or less means that the bank
    /// can be bought.
    /// </summary>
    int Missing => currentPack.unlock_amount - PiggyBankManager.GetCurrentAmount();

    public override void OnShow()
    {
        base.OnShow();
        // A pack must exist when the popup opens: the ! checks nothing at run time, and the lines
        // below read the pack's fields.
        currentPack = PiggyBankManager.GetCurrentPackData()!;
        txtPrice.Show(currentPack.product_id);
        txtPriceDis.Show(currentPack.product_id);
        txtGemAddNormal.Text = $"+{currentPack.add_amount}";
        txtGemAddHard.Text = $"+{currentPack.add_amount_hard_lvl}";
        txtContent.SetTextI18n("piggy_bank_content",
            new Dictionary<string, string> { ["UNLOCK_NUM"] = $"{currentPack.unlock_amount}", ["MAX_NUM"] = $"{currentPack.max_amount}" });
        ShowScale();
        timerRoot.Show(PiggyBankManager.GetTimeRemaining, onOver: () => timerRoot.Node.Active = false);
        ShowAmount();
        // A full bank may be emptied while the player looks at it.
        if (PiggyBankManager.IsFull()) this.InvokeRepeatingSafe(ShowAmount, 1, 1);
    }

    protected override void InitEvents()
    {
        base.InitEvents();
        btnInfor.AddListener(uiPiggyBankInfor.Show);
        btnBuyDis.AddListener(OnClickBtnBuyDis);
    }

    void ShowScale()
    {
        progress1.txtQuantity.Text = "0";
        progress2.txtQuantity.Text = $"{currentPack.unlock_amount}";
        progress3.txtQuantity.Text = $"{currentPack.max_amount}";
        // The cast keeps this from being an integer division, which would give 0 for an unlock
        // amount below the maximum. With 300 of 500 the share is .6, so the middle mark stands 60%
        // of the way from the first to the last.
        float share = (float)currentPack.unlock_amount / currentPack.max_amount;
        progress2.Node.SetLocalX(float.Lerp(progress1.Node.Position.X, progress3.Node.Position.X, share));
    }

    void ShowAmount()
    {
        int amount = PiggyBankManager.GetCurrentAmount();
        txtQuantity.Text = $"{amount}";
        imgProgress.Fill = (float)amount / currentPack.max_amount;
        btnBuy.Node.Active = Missing <= 0;
        btnBuyDis.Node.Active = Missing > 0;
        // With a maximum of 500, 0 gives "empty", 1 to 499 give "idea", and 500 gives "action".
        // The name is set only when it changes, because this method may run every second.
        string animation = amount == 0 ? "empty" : amount < currentPack.max_amount ? "idea" : "action";
        if (pig.Animation != animation) pig.Animation = animation;
    }

    /// <summary>
    /// The number is worked out at the tap. Accepting leads to the play button of the map, or does
    /// nothing when there is no map.
    /// </summary>
    void OnClickBtnBuyDis() => UIUtils.ShowMsgBox(new()
    {
        title = "piggy_bank_notice_title",
        message = "piggy_bank_notice_content",
        msgI18n_params = new() { ["NUM"] = $"{Missing}" },
        yesText = "piggy_bank_notice_button",
        chooseYes = () => UIMap.Instance?.OnClickBtnPlay(null),
    });

    protected override void Buy()
    {
        // Emptied within the last second: nobody pays for no gems.
        if (Missing > 0) return;
        // The amount is fixed before the store is asked, and the same list goes to the store call
        // and to Grant, so what is granted is what was offered at the tap.
        List<GameRewardItem> gems = [new(RewardType.Gem, PiggyBankManager.GetCurrentAmount())];
        IAPManager.Instance.BuyProduct(currentPack.product_id, () => Grant(gems), null, currentPack.price,
            "PIGGY_BANK", "PIGGY_BANK", new(gems, GoodsKind.PiggyBank));
    }

    void Grant(List<GameRewardItem> gems)
    {
        UIUtils.CreatRewardBox(new() { rewards = gems, onClaim = CloseIfOpen },
            new() { ["change_type"] = TRACK_EVENT_NAME.BUY_PIGGY_BANK, ["detail"] = currentPack.product_id });
        PiggyBankManager.OnBuy();
    }
}
