/// <summary>The one way to offer a reward for a video.</summary>
public static partial class UIUtils
{
    /// <param name="button">What was tapped; it says so if there is no video.</param>
    /// <param name="placement">The name under which the videos of this place are counted.</param>
    /// <param name="watched">Gives the reward, once the video was seen to its end.</param>
    /// <param name="clickEvent">Reports the tap to analytics, unless there is no internet.</param>
    public static void WatchVideo(Node button, string placement, WatchAdsPlace place, Action watched, string? clickEvent = null)
    {
        if (!RequireInternet()) return;
        AllAdsManager.Instance.ShowRewardedVideo(toTheEnd =>
        {
            if (!toTheEnd) return;
            watched();
            AchievementManager.CountWatchAds();
            ChapterManager.CountWatchAds(place);
        }, placement, can =>
        {
            if (!can) TipText.Create(button.Alive ? button : null, TipDirection.Up, "no_video_available");
        });
        if (clickEvent != null) GameAnalytics.TrackEvent(clickEvent);
    }
}
