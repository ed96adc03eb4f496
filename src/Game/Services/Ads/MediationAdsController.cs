/*
 * Connects the game to the ad service and acts as its listener. DoInitAfterCMP passes the consent
 * on and starts the service, and OnStarted then asks for the first ad of both kinds. Load results
 * come back through OnLoaded and OnLoadFailed, and a failure schedules the next attempt. Events of
 * a shown ad are sorted by kind to the interstitial or video handlers, while sound, loading
 * indicator and tracking are handled here for both.
 */
using Lobbyhop.Host.Device;

namespace ExternalModules;

/// <summary>Starts the ad service once, keeps an ad of each kind loaded and reports what happens to them.</summary>
public sealed partial class MediationAdsController : SingletonPersistent<MediationAdsController>, IAdsListener
{
    /// <summary>
    /// Showing and hiding must use the same suffix, or the indicator would not be found again.
    /// </summary>
    const string Indicator = "Ads";
    const float ShowDelay = .5f, MuteDelay = .01f, BriefIndicator = 1.5f;
    const int MaxBackOffExponent = 6;

    /// <summary>
    /// Failures in a row for each kind; a kind without an entry has none.
    /// </summary>
    readonly Dictionary<AdKind, int> loadFailures = [];
    bool isCalledInitAfterCMP, isLoadingInterstitial;
    string trackingSDKKey = "";

    IAds Service => Stage.Options.Ads;

    public bool CanShowInterstitial() => Service.IsLoaded(AdKind.Interstitial);
    public bool CanShowRewardedVideo() => Service.IsLoaded(AdKind.RewardedVideo);

    public void DoInitAfterCMP()
    {
        if (isCalledInitAfterCMP) return;
        // Set before the start, so that a repeated call during it returns at once.
        isCalledInitAfterCMP = true;
        // Consent has to be in place before the service starts working with it.
        Service.Consent = GetConsentValue();
        Service.Start(GameSettings.Current.adsAppKey, this);
    }

    void IAdsListener.OnStarted()
    {
        // Must come before the two loads, since they track events that carry this key.
        trackingSDKKey = getKeyTracking(GameSettings.Current.adsAppKey);
        LoadInterstitial();
        LoadRewardedAd();
    }

    /// <summary>A label for the app key that does not give a long key away.</summary>
    static string getKeyTracking(string key) => key.Length < 10 ? key : $"{key[..5]}-{key[..5]}";

    void LoadInterstitial()
    {
        if (isLoadingInterstitial || CanShowInterstitial()) return;
        Track("ADS_LoadInterstitial_Call");
        // Set before the call, so that an answer arriving during Load is not overwritten and the
        // flag left on. OnLoaded and OnLoadFailed clear it; until then further loads are skipped.
        isLoadingInterstitial = true;
        Service.Load(AdKind.Interstitial);
    }

    /// <summary>
    /// Only a video that is already loaded stops the call; a load still under way does not.
    /// </summary>
    void LoadRewardedAd()
    {
        if (CanShowRewardedVideo()) return;
        Service.Load(AdKind.RewardedVideo);
        Track("ADS_LoadRewardVideo_Call");
    }

    void IAdsListener.OnLoaded(AdKind kind)
    {
        // A success ends the row of failures, so the next failure starts again from the shortest
        // delay.
        loadFailures.Remove(kind);
        if (kind == AdKind.Interstitial) isLoadingInterstitial = false;
        Track(kind == AdKind.Interstitial ? "ADS_LoadInterstitial_Loaded" : "ADS_LoadRewardVideo_Loaded");
    }

    void IAdsListener.OnLoadFailed(AdKind kind, ServiceError error)
    {
        bool interstitial = kind == AdKind.Interstitial;
        if (interstitial) isLoadingInterstitial = false;
        int failures = loadFailures.GetValueOrDefault(kind) + 1;
        loadFailures[kind] = failures;
        // The delay doubles with each failure: 2, 4, 8 and so on up to 64 from the sixth on. The
        // cap also keeps the shift from overflowing after many failures. If an ad has been loaded
        // by then, the load method returns without asking again.
        Node.After(1 << Math.Min(MaxBackOffExponent, failures), interstitial ? LoadInterstitial : LoadRewardedAd);
        Track(interstitial ? "ADS_LoadInterstitial_Fail" : "ADS_LoadRewardVideo_Fail",
            new Dictionary<string, object> { ["error_code"] = error.Code, ["error_msg"] = error.Message });
    }

    void IAdsListener.OnShown(AdImpression impression)
    {
        // A video needs no step here, because ShowVideoSoon already reported its start.
        if (impression.Kind == AdKind.Interstitial) OnInterstitialShown();
        TrackImpression(impression);
    }

    void IAdsListener.OnShowFailed(AdKind kind)
    {
        if (kind == AdKind.Interstitial) OnInterstitialShowFailed();
        else OnVideoShowFailed();
        // Needed here as well as on closing, because the sound is paused before the service is
        // asked to show a video.
        UnMuteAudio();
    }

    void IAdsListener.OnClosed(AdKind kind)
    {
        UnMuteAudio();
        if (kind == AdKind.Interstitial) OnInterstitialClosed();
        else OnVideoClosed();
    }

    /// <summary>
    /// Reports the revenue of one impression to both analytics and attribution. The "placement"
    /// comes from the service, while "place" is the spot in the game that asked, remembered
    /// separately for each kind.
    /// </summary>
    void TrackImpression(AdImpression impression)
    {
        bool video = impression.Kind == AdKind.RewardedVideo;
        string format = video ? "rewarded_video" : "interstitial";
        RemoteServicesController.LogEvent("ad_impression", new()
        {
            ["ad_platform"] = Service.Name,
            ["ad_source"] = impression.Network,
            ["ad_unit_name"] = impression.Instance,
            ["ad_format"] = format,
            ["value"] = impression.Revenue,
            ["currency"] = "USD",
            ["placement"] = impression.Placement,
            ["place"] = video ? RewardVideAdPlace : InterstitialAdPlaceShowing,
            ["CMP_SHOW_COUNT"] = Common.CMP_SHOW_COUNT,
            ["CMP_ACCEPT"] = Common.CMP_ACCEPT,
        });
        AttributionController.TrackAdRevenue(Service.Name, format, impression);
    }

    void Track(string eventName, string place) => Track(eventName, new Dictionary<string, object> { ["place"] = place });

    void Track(string eventName, Dictionary<string, object>? parameters = null)
    {
        // The key is written into the dictionary that was passed in, so a caller should hand over
        // a fresh one. An entry named "key" would be overwritten.
        parameters ??= [];
        parameters["key"] = trackingSDKKey;
        RemoteServicesController.TrackEvent(eventName, parameters);
    }

    static void ShowIndicator(float seconds)
    {
        // An indicator still showing is removed first, so the new duration replaces the old one.
        HideIndicator();
        UIUtils.ShowLoadIndicator(seconds, suffixName: Indicator);
    }

    static void HideIndicator() => UIUtils.HideLoadIndicator(Indicator);

    static void MuteSoundWhenShowAds() => AudioManager.Instance.PauseAll();
    /// <summary>
    /// Waits for the end of the frame, so the sound is still paused while the handlers of the
    /// closing event run.
    /// </summary>
    void UnMuteAudio() => AtEndOfFrame(AudioManager.Instance.UnPauseAll);

    /// <summary>
    /// Runs the action once, after the current frame's work, which lets service events that arrive
    /// late in the same frame come first.
    /// </summary>
    void AtEndOfFrame(Action action)
    {
        Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.EndOfFrame;
            action();
        }
    }
}
