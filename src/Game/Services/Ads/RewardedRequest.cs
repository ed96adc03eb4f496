namespace ExternalModules;

/// <summary>A request for a rewarded video that has not been answered yet.</summary>
sealed class RewardedRequest(Action<bool> onFinish, Action<bool>? isCanShow)
{
    public Action<bool> OnFinish => onFinish;
    public Action<bool>? IsCanShow => isCanShow;
    public bool Earned { get; set; }

    /// <summary>The interstitial on the screen stands in for the video.</summary>
    public bool UsesInterstitial { get; set; }
}
