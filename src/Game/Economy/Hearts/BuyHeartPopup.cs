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

    /// <summary>How many more the player can hold. With time, hearts come back under the open popup.</summary>
    protected abstract int Missing { get; }

    /// <summary>The hearts would be of no use any more, and the player is told so.</summary>
    protected virtual bool Refuses() => false;

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarGem());
        txtCost.Text = Offer.Gems.ToString();
        ShowHearts();
        btnWatch.Node.Active = AllAdsManager.Instance.IsCanShowRewardedVideo();
    }

    protected override void InitEvents()
    {
        btnBuy.AddListener(OnClickBtnBuy);
        btnWatch.AddListener(OnClickBtnWatch);
        this.Listen<HeartChangeEvent>(_ => ShowHearts());
    }

    void ShowHearts()
    {
        // What has just been sold stays written there.
        if (IsClosing) return;
        txtHearts.Text = Promise(Offer.Hearts);
        txtForVideo.Text = Promise(Offer.ForVideo);
    }

    /// <summary>Hearts beyond the maximum would be lost, so they are not promised.</summary>
    string Promise(int hearts) => Missing == 0 ? I18nExtension.GetTextI18n("heart_full") : $"+{Math.Min(hearts, Missing)}";

    void OnClickBtnBuy()
    {
        if (Refuses() || CloseIf(Missing == 0)) return;
        if (CurrencyManager.GetGem() < Offer.Gems)
        {
            UIUtils.OpenSmallIAP(Offer.Gems);
            return;
        }
        OnHideAnimation();
        AddHeart(Offer.Hearts);
        CurrencyManager.CostGem(Offer.Gems, Report());
    }

    protected virtual Dictionary<string, object> Report() => GameAnalytics.Purchase(Offer.ChangeType);

    void OnClickBtnWatch()
    {
        if (Refuses() || CloseIf(Missing == 0)) return;
        UIUtils.WatchVideo(btnWatch.Node, Offer.Placement, WatchAdsPlace.normal, () =>
        {
            if (Alive) OnHideAnimation();
            AddHeart(Offer.ForVideo);
        });
    }
}
