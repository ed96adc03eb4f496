using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Layouts;

/// <summary>More time or a second chance: for gems at a price that rises during a run, or a few times for a video.</summary>
public sealed class MiniGameOffer : MiniGamePanel
{
    public Button btnAds = null!, btnGem = null!, btnClose = null!;
    public Label txtPrice = null!;

    /// <summary>The offer's name in reports, like "NMT_BALL_SORT".</summary>
    public string code = "";
    public string placement = "";

    [Names("sound")]
    public string? sound;

    List<int> prices = [];
    Action onTaken = null!;
    int videoLimit, countBuy, countAds;

    /// <summary>The last price holds for all further purchases.</summary>
    int PriceGem => prices.ElementAtOrDefault(Math.Min(countBuy, prices.Count - 1));

    public void Init(List<int> prices, int videoLimit, Action onTaken, Action onDeclined)
    {
        this.prices = prices;
        this.videoLimit = videoLimit;
        this.onTaken = HideAnd(onTaken);
        btnAds.AddListener(() => WatchVideo(btnAds, placement, $"WATCH_{code}_CLICK", WatchAdsFinish));
        btnGem.AddListener(OnClickBtnGem);
        btnClose.AddListener(HideAnd(onDeclined));
    }

    public void ResetCount() => countBuy = countAds = 0;

    protected override void OnShow()
    {
        // The click that refuses the first offer brings the second one, but has not asked for it.
        Stage.Pointers.Ignore(PanelEntrance.Seconds);
        Play(sound);
        ShowOnTopBar(static bar => bar.ShowTopBarGem());
        btnAds.Node.Active = countAds < videoLimit && AllAdsManager.Instance.IsCanShowRewardedVideo();
        btnGem.Node.Active = prices.Count > 0;
        txtPrice.Text = PriceGem.ToString();
    }

    void OnClickBtnGem()
    {
        if (CurrencyManager.GetGem() < PriceGem)
        {
            UIUtils.OpenSmallIAP(PriceGem);
            return;
        }
        CurrencyManager.CostGem(PriceGem, new() { ["location"] = TrackingLocation.MiniGame, ["change_type"] = "BUY_" + code });
        countBuy++;
        onTaken();
    }

    void WatchAdsFinish()
    {
        countAds++;
        onTaken();
    }
}
