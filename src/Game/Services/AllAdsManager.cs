using Lobbyhop.Host.Device;

/// <summary>Ads by the place that asks for them.</summary>
public sealed class AllAdsManager : SingletonPersistent<AllAdsManager>
{
    IAds Ads => Stage.Options.Ads;

    public bool IsCanShowRewardedVideo() => Ads.HasVideo;

    /// <param name="onFinish">True when it was watched to the end.</param>
    /// <param name="isCanShow">Told at once whether there is a video.</param>
    public void ShowRewardedVideo(Action<bool> onFinish, string placement, Action<bool>? isCanShow = null)
    {
        bool has = Ads.HasVideo;
        isCanShow?.Invoke(has);
        if (!has) return;
        AudioManager.Instance.PauseAll();
        Ads.ShowVideo(toTheEnd =>
        {
            AudioManager.Instance.UnPauseAll();
            DataManager.Get().currency.TotalWatchAds++;
            GameAnalytics.TrackEvent(toTheEnd ? "ADS_ShowRewardedVideo_Rewarded" : "ADS_ShowRewardedVideo_Close", new() { ["place"] = placement });
            onFinish(toTheEnd);
        });
    }

    /// <summary>Between two screens, where the placement's rules allow one. There are no such rules yet.</summary>
    public void ShowInterstitial(string placement) { }
}
