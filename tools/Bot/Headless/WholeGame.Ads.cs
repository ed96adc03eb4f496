using Lobbyhop.LocalServices;

namespace Lobbyhop.Bot;

public sealed partial class WholeGame
{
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

    /// <summary>Waits for the ad that was asked for, and for its end.</summary>
    public void WatchAd()
    {
        WaitUntil(() => Stage.Interlude != null, what: "an ad");
        WaitUntil(() => Stage.Interlude == null);
        Run(AfterTap);
    }
}
