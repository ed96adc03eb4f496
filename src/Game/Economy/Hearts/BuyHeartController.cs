using Lobbyhop.Host.Drawing;

/// <summary>Sells the hearts for the levels of the map, and tells when the next one is back.</summary>
public sealed class BuyHeartController : BuyHeartPopup
{
    public Label txtNext = null!;
    bool waits;

    static TableGlobal Rules => TableManager.Instance.tableGlobal;
    protected override HeartOffer Offer => new(Rules.heartCost, Rules.heartBuyNum, Rules.heartRewardVideoNum, "BUY_HEART", "HEART_WATCH");
    protected override void AddHeart(int num) => HeartManager.AddHeart(num);

    public override void OnShow()
    {
        base.OnShow();
        waits = !HeartManager.CanPlay();
        ShowNext();
        this.InvokeRepeatingSafe(ShowNext, 1, 1);
    }

    /// <summary>Whoever has waited here for a heart may go on with it.</summary>
    void ShowNext()
    {
        txtNext.Node.Active = !HeartManager.IsFull();
        txtNext.SetTextI18n("next_heart", "TIME", GameUtils.GetTimeString("%mm:%ss", Math.Max(0, HeartManager.GetTimeRecoverTimeLeft())));
        if (waits && HeartManager.CanPlay()) OnHideAnimation();
    }
}
