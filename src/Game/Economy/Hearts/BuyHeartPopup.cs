using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Hearts for gems or for a video. Each pool of hearts has its own.</summary>
public abstract class BuyHeartPopup : UIPopup
{
    public Button btnBuy = null!, btnWatch = null!;
    public Label txtCost = null!, txtHearts = null!, txtForVideo = null!;

    protected abstract HeartOffer Offer { get; }
    protected abstract void AddHeart(int num);

    /// <summary>With time, hearts come back under the open popup.</summary>
    protected abstract bool IsFull { get; }

    /// <summary>The hearts would be of no use any more, and the player is told so.</summary>
    protected virtual bool Refuses() => false;

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarGem());
        txtCost.Text = Offer.Gems.ToString();
        txtHearts.Text = $"+{Offer.Hearts}";
        txtForVideo.Text = $"+{Offer.ForVideo}";
        btnWatch.Node.Active = AllAdsManager.Instance.IsCanShowRewardedVideo();
    }

    protected override void InitEvents()
    {
        btnBuy.AddListener(OnClickBtnBuy);
        btnWatch.AddListener(OnClickBtnWatch);
    }

    void OnClickBtnBuy()
    {
        if (Refuses() || CloseIf(IsFull)) return;
        if (CurrencyManager.GetGem() < Offer.Gems)
        {
            UIUtils.OpenSmallIAP(Offer.Gems);
            return;
        }
        AddHeart(Offer.Hearts);
        CurrencyManager.CostGem(Offer.Gems, Report());
        OnHideAnimation();
    }

    protected virtual Dictionary<string, object> Report() => GameAnalytics.Purchase(Offer.ChangeType);

    void OnClickBtnWatch()
    {
        if (Refuses() || CloseIf(IsFull)) return;
        UIUtils.WatchVideo(btnWatch.Node, Offer.Placement, WatchAdsPlace.normal, () =>
        {
            AddHeart(Offer.ForVideo);
            if (Alive) OnHideAnimation();
        });
    }
}
