using Lobbyhop.Host;
using Lobbyhop.Host.Device;

namespace Lobbyhop.LocalServices;

/// <summary>An ad service without advertisers: both kinds of ad are a short film of the game's own, and earn nothing.</summary>
public sealed class LocalAds : IAds
{
    const int VideoSeconds = 6, InterstitialSeconds = 4;

    /// <summary>Like a real service, this one runs out: it has only so many ads, of both kinds together, within that time.</summary>
    const int MostInARow = 4, RowSeconds = 300;

    readonly HashSet<AdKind> loaded = [];

    /// <summary>The last ads, oldest first, in real seconds since the start.</summary>
    readonly Queue<double> shownAt = [];
    IAdsListener listener = null!;

    /// <summary>For tests: the kinds of ad that the service has run out of.</summary>
    public HashSet<AdKind> SoldOut { get; } = [];

    /// <summary>For tests: the next ad fails in place of opening.</summary>
    public bool FailNextShow { get; set; }

    public string Name => "local";
    public bool Consent { get; set; }

    static double Now => Stage.Current.Clock.RealSeconds;

    public void Start(string appKey, IAdsListener adsListener)
    {
        listener = adsListener;
        Post(listener.OnStarted);
    }

    public bool IsLoaded(AdKind kind) => loaded.Contains(kind) && !IsOut(kind) && Stage.Current.Interlude == null;

    bool IsOut(AdKind kind) => SoldOut.Contains(kind) || (shownAt.Count == MostInARow && Now - shownAt.Peek() < RowSeconds);

    public void Load(AdKind kind) => Post(() =>
    {
        if (IsOut(kind))
        {
            listener.OnLoadFailed(kind, new(1, "No ad available"));
            return;
        }
        loaded.Add(kind);
        listener.OnLoaded(kind);
    });

    public void Show(AdKind kind)
    {
        bool opens = IsLoaded(kind) && !FailNextShow;
        FailNextShow = false;
        loaded.Remove(kind);
        if (!opens)
        {
            Post(() => listener.OnShowFailed(kind));
            return;
        }
        if (shownAt.Count == MostInARow) shownAt.Dequeue();
        shownAt.Enqueue(Now);
        bool rewarded = kind == AdKind.RewardedVideo;
        Post(() => listener.OnShown(new(kind, Name, "house_film", "default", Revenue: 0)));
        AdWindow.Open(rewarded ? VideoSeconds : InterstitialSeconds, rewarded, watched => Post(() =>
        {
            if (rewarded && watched) listener.OnRewarded();
            listener.OnClosed(kind);
        }));
    }

    public void ValidateIntegration() => Log.Info($"Local ads: loaded [{string.Join(", ", loaded)}], consent {Consent}");

    static void Post(Action notice) => Stage.Current.Mailbox.Post(notice);
}
