/// <summary>The one way to offer a reward for a video.</summary>
public static partial class UIUtils
{
    /// <param name="button">What was tapped; it says so if there is no video.</param>
    /// <param name="placement">The name under which the videos of this place are counted.</param>
    /// <param name="watched">Gives the reward, once the video was seen to its end.</param>
    public static void WatchVideo(Node button, string placement, WatchAdsPlace place, Action watched)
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
    }
}
