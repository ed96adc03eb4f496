using GamePlay;
using Lobbyhop.Host.Interface;

namespace EventWT;

/// <summary>A slot is won. Its rewards wait on the track, which the map opens next.</summary>
public sealed class UIWorldTourWin : UIPopup
{
    public Button btnContinue = null!;

    protected override void InitEvents()
    {
        btnContinue.AddListener(OnClickBtnContinue);
        var count = GamePlayManager.dataCount;
        var level = GamePlayManager.Instance!.currentLevelData;
        var report = LevelReport.Run(level, GamePlayManager.boostData).With(count, "coin", count.gold);
        report["level_play"] = EventManagers.GetCurrentLevel();
        GameAnalytics.TrackEventGamePlayOld("GameWinWorldTour", report);
    }

    void OnClickBtnContinue()
    {
        OnHideAnimation();
        LevelExit.ToMap();
    }
}
