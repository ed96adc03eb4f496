using Lobbyhop.Host.Interface;

namespace LinkDot;

/// <summary>Offers a full clock for a video, as often as the player likes.</summary>
public sealed class UITimeUp : MiniGamePanel
{
    public Button btnOk = null!, btnAds = null!;

    protected override void OnCreate()
    {
        var game = (GamePlayManager)Game;
        btnOk.AddListener(HideAnd(game.ShowFinish));
        btnAds.AddListener(() => WatchVideo(btnAds, "MemoryCardNSC", "WATCH_NSC_LINK_DOT_CLICK", HideAnd(game.ReplayLevel)));
    }
}
