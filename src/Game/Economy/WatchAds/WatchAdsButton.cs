/// <summary>The map's button for the ad ladder.</summary>
public sealed class WatchAdsButton : MapButton
{
    protected override string Popup => UIConstants.UIWatchAds;
    protected override UnlockData Rule => Rules.watchAdsUnlock;
}
