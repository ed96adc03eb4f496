using Lobbyhop.LocalServices;

namespace Lobbyhop.Bot;

public sealed partial class WholeGame
{
    /// <summary>Seconds that a task in place of a video may take.</summary>
    const float LongestTask = 60;

    /// <summary>It starts without interstitials, which would interrupt the tours of other features.</summary>
    public LocalAds Ads => (LocalAds)Stage.Options.Ads;

    /// <summary>Taps a button that offers a video and watches it to its end.</summary>
    public void WatchVideo(string button)
    {
        Tap(button);
        WatchAd();
    }

    /// <summary>Taps a button that offers a video and closes it early.</summary>
    public void SkipVideo(string button)
    {
        Tap(button);
        Tap("btnSkipAd");
    }

    /// <summary>Waits for the ad that was asked for, or the task in its place, and for its end.</summary>
    public void WatchAd()
    {
        WaitUntil(IsAdOpen, what: "an ad");
        WaitUntil(() => !IsAdOpen(), LongestTask, "the end of the ad");
        Run(AfterTap);

        bool IsAdOpen() => Stage.Interlude != null || Stage.Find<UIHappiness>() != null;
    }
}
