/*
 * Shows the goal of the level after the last one won and starts it. OpenNextLevel fills the popup
 * through Init; the play button then takes one of two ways. From the map, LeaveMap cleans up and
 * LoadLevel sets hotel and mode before loading. In the event's hotel, Replay restarts the level in
 * place. Closing the popup there leads back to the garden.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventTulip;

/// <summary>The goal of the next tulip level: on the map, or in the event's hotel before a replay.</summary>
public sealed class UILevelGoalTulip : LevelGoalPopup
{
    const float BeforeLoading = .5f;
    const string ReportDetail = "LEVEL_GOAL_TULIP";

    public Label txtTitle = null!, txtGoal = null!;
    public Image levelGoalIcon = null!;
    public Button levelGoalType = null!;

    int levelId = 1;

    /// <summary>
    /// The map's controller tells the two places apart, for playing as well as for closing.
    /// </summary>
    static bool OnMap => MapController.Instance != null;

    public static void OpenNextLevel()
    {
        // With 7 levels won, level 8 is next; after a loss this is the lost level again.
        int level = APIManager.GetCurrentLevel() + 1;
        PopupManager.Instance.OpenPopup<UILevelGoalTulip>(UIConstants.UILevelGoalTulip,
            popup => popup.Init(GamePlayDataManager.Instance.GetLevelDataTulip(level), level));
    }

    public void Init(LevelData levelData, int levelId)
    {
        this.levelId = levelId;
        txtTitle.Text = $"{I18nExtension.GetTextI18n("level")} {levelId}";
        txtGoal.Text = $"{GamePlay.APIManager.GetLevelGoal(levelData)}";
        levelGoalIcon.Picture = GamePlay.APIManager.IsLevelCoin(levelData) ? "coin_default" : GamePlay.APIManager.GetIconGoal(levelData);
        ShowConditions(levelData);
        ExplainGoal(levelGoalType, levelData);
        boosterCtrl.CheckRecomentBoost(levelData);
    }

    public override void OnClickBtnPlay()
    {
        // Checked before anything closes, so the popup stays if the round refuses.
        if (APIManager.eventData.Refuses()) return;
        OnHideAnimation();
        if (OnMap) LeaveMap();
        else Replay();
    }

    /// <summary>The booster panel pays for its picks when the level starts again.</summary>
    void Replay()
    {
        // Set before the restart, when the booster panel pays and reports.
        boosterCtrl.ReportDetail = ReportDetail;
        // This popup is spared because its own hide animation is already running.
        PopupManager.Instance.CloseAllPopupsBut(this);
        LevelExit.Restart();
        TrackEvent();
    }

    void LeaveMap()
    {
        UIUtils.ShowLoadIndicator();
        Stage.Find<UIStarGiftBox>()?.StopBubbleAnim();
        GamePlayManager.Instance!.CleanEveryThing();
        // Timed on the map's node, since this popup is already closing and may not live until the
        // load.
        MapController.Instance!.Node.After(BeforeLoading, LoadLevel);
    }

    void LoadLevel()
    {
        // Hotel and mode are set before the audio and the level are loaded, since they say what is
        // to be played.
        GamePlayManager.currentHotel = APIManager.HotelId;
        GamePlayManager.currentMode = LevelModeType.Tulip;
        AudioManager.Instance.ClearCacheAudioGameplay();
        AudioManager.Instance.SetPreviousHotelPlayMapToDefault();
        ResourceManager.Instance.LoadAudioGameplay();
        PopupManager.Instance.CloseAllPopups();
        TopBarManager.Instance.HideTopBar();
        TopBarManager.Instance.ClearTopBarConfig();
        GamePlay.APIManager.LoadToGameplay(levelId);
        // On this way the boosters are paid for here, while a replay leaves that to the booster
        // panel.
        CheckMinusBoost(ReportDetail);
        TrackEvent();
    }

    static void TrackEvent() => GameAnalytics.TrackEvent("ClickPlayTulip", PlayReport());

    public override void OnClickBtnOutSide() => OnClickBtnClose();

    public override void OnClickBtnClose()
    {
        OnHideAnimation();
        if (OnMap)
        {
            // On the map nothing needs to be left, so listeners are only told that the player
            // backed out.
            EventManager.Fire(new LevelGoalQuit());
            return;
        }
        // Makes the map open the garden by itself on arrival; TulipSteps reads the flag and clears
        // it.
        APIManager.playTulip = true;
        LevelExit.FromEventHotel();
    }
}
