/// <summary>The map's button for the ad ladder.</summary>
public sealed class WatchAdsButton : MapButton
{
    protected override string Popup => UIConstants.UIWatchAds;
    protected override UnlockData Rule => Rules.watchAdsUnlock;
    /// <summary>
    /// Even an unlocked button stays hidden while no rewarded video can be shown.
    /// </summary>
    protected override bool IsShown => base.IsShown && AllAdsManager.Instance.IsCanShowRewardedVideo();
    /// <summary>
    /// Also true when no cool-down was ever started, since the wait is then -1.
    /// </summary>
    protected override bool HasNotice => WatchAdsManager.CanWatchAds();

    protected override void Open(Action? onHide)
    {
        base.Open(onHide);
        GameAnalytics.TrackEvent("CLICK_WATCH_ADS_MAP_BUTTON");
    }
}
