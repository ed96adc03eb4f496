/*
 * Starts an endless run from the booster popup. OnClickBtnPlay first makes sure that the round
 * does not refuse and that the level data can be read, and only then clears the map's interface
 * and loads the level.
 */
using GamePlay;

namespace EventEndless;

/// <summary>Offers boosters and starts a run in the current hotel.</summary>
public sealed class UILevelGoal : LevelGoalPopup
{
    public override void OnClickBtnPlay()
    {
        if (APIManager.eventData.Refuses()) return;
        // Parsed before anything is closed, so with unreadable data the popup stays open and the
        // mode is unchanged.
        if (!GamePlayDataManager.Instance.ParseLevelDataEndless(GamePlayManager.currentHotel))
        {
            GamePlay.APIManager.ReportUnreadableLevel();
            return;
        }
        OnHideAnimation();
        GamePlayManager.currentMode = LevelModeType.Endless;
        PopupManager.Instance.CloseAllPopupsBut(this);
        TopBarManager.Instance.HideTopBar();
        TopBarManager.Instance.ClearTopBarConfig();
        GamePlay.APIManager.LoadToGameplay(1);
        CheckMinusBoost("LEVEL_GOAL");
        GameAnalytics.TrackEvent("ClickPlayEndless", PlayReport());
        APIManager.isWatchAdsNSC = false;
    }
}
