namespace ExternalModules;

/// <summary>Where every screen asks for ads. It decides who sees an interstitial, and how often.</summary>
public sealed class AllAdsManager : SingletonPersistent<AllAdsManager>
{
    static MediationAdsController Mediation => MediationAdsController.Instance;
    static AdsConfig Config => TableManager.Instance.tableAds.adsConfig;

    public void DoStart() => Mediation.DoInit();

    /// <summary>An interstitial or a happiness task stands in for a missing video.</summary>
    public bool IsCanShowRewardedVideo() =>
        Mediation.CanShowRewardedVideo() || Mediation.CanShowInterstitial() || HappinessManager.ChecCanShowHappiness();

    /// <param name="onFinish">True when the reward is earned.</param>
    /// <param name="isCanShow">False when nothing could be shown; <paramref name="onFinish"/> may not be called then.</param>
    /// <returns>Whether a video was ready.</returns>
    public bool ShowRewardedVideo(Action<bool> onFinish, string AdPlace, Action<bool>? isCanShow = null) =>
        Mediation.ShowRewardedVideo(onFinish, AdPlace, isCanShow);

    /// <summary>Where the rules refuse, no callback is called.</summary>
    public bool ShowInterstitial(string AdPlace, Action<bool>? showSuccess = null, Action? onOpen = null, Action? onFinish = null) =>
        CheckShowInterstitialByAdsPlace(AdPlace) && Mediation.ShowInterstitial(AdPlace, showSuccess, onOpen, onFinish);

    /// <summary>Counts the request at that place, also when it then comes too soon after the last interstitial.</summary>
    public bool CheckShowInterstitialByAdsPlace(string AdPlace)
    {
        // Screens ask from their destroy step, which also runs when the game shuts down.
        if (!Alive) return false;
        var rules = Config.InterstitialCondition;
        var data = DataManager.Get();
        if (data.GetHotelLevel(1) < rules.min_level || data.currency.TotalBuyIAP > 0 || data.currency.DisableInterAds != 0) return false;
        var place = Config.InterstitialCall.GetValueOrDefault(AdPlace)
            ?? new() { can_show = rules.default_can_show == 1, num_show = rules.default_num_show };
        return place.can_show && InterstitialHistory.CountRequest(AdPlace) > place.num_show && checkCanShowInterstitialLastTimeShow();
    }

    public bool checkCanShowInterstitialLastTimeShow() =>
        InterstitialHistory.LastShown.IsAtLeastAgo(Config.InterstitialCondition.min_seconds);
}
