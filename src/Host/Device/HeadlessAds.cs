/*
 * Plays an ad service in memory, where HasVideo and HasInterstitial decide what is loaded. Start
 * has to come first, because it stores the listener that all later answers go to. Answers are
 * posted to the stage's mailbox, and the flags are read when they run, not when Load or Show is
 * called.
 */
namespace Lobbyhop.Host.Device;

/// <summary>Has no ads unless a test turns them on; they end in the next frame.</summary>
public sealed class HeadlessAds : IAds
{
    IAdsListener? listener;

    public bool HasVideo { get; set; }
    public bool HasInterstitial { get; set; }
    public bool Watched { get; set; } = true;
    public string Name => "headless";
    public bool Consent { get; set; }

    public void Start(string appKey, IAdsListener adsListener)
    {
        listener = adsListener;
        Post(static l => l.OnStarted());
    }

    public bool IsLoaded(AdKind kind) => kind == AdKind.RewardedVideo ? HasVideo : HasInterstitial;

    public void Load(AdKind kind) => Post(l =>
    {
        if (IsLoaded(kind)) l.OnLoaded(kind);
        else l.OnLoadFailed(kind, new(1, "No ad"));
    });

    public void Show(AdKind kind) => Post(l =>
    {
        if (!IsLoaded(kind))
        {
            l.OnShowFailed(kind);
            return;
        }
        // The reward follows the closing, so OnClosed alone does not mean that there is none.
        l.OnShown(new(kind, Name, "", "", 0));
        l.OnClosed(kind);
        if (kind == AdKind.RewardedVideo && Watched) l.OnRewarded();
    });

    public void ValidateIntegration() { }

    void Post(Action<IAdsListener> notice) => Stage.Current.Mailbox.Post(() => notice(listener!));
}
