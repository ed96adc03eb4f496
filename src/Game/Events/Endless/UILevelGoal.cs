using GamePlay;

namespace EventEndless;

/// <summary>Offers boosters and starts a run in the current hotel.</summary>
public sealed class UILevelGoal : LevelGoalPopup
{
    public override void OnClickBtnPlay()
    {
        OnHideAnimation();
        GamePlayDataManager.Instance.ParseLevelDataEndless(GamePlayManager.currentHotel);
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
