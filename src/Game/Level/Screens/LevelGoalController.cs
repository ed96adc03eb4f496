/*
 * Shows the goal of the level about to be played and starts it, both on the map and between the
 * levels of a running hotel. Init fills the popup from the level's data, and the buttons later act
 * on that data and on InGame. Play goes on in the same hotel while a level is not yet put away,
 * and otherwise loads one from the map. The close button leads to the map only in the first case,
 * as on the map there is nowhere to return to.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>What the next level asks for, and which boosters come along.</summary>
public sealed class LevelGoalController : LevelGoalPopup
{
    static readonly Latest<LevelGoalController> instance = new();

    public Label txtTitle = null!, txtGoal = null!;
    public Image levelGoalIcon = null!, imgTitle = null!, imgBg = null!;
    public Button levelGoalType = null!;
    public EventHalloween.CandyTimer candyDeco = null!;

    int levelId = 1;
    LevelData levelData = new();

    /// <summary>The one on screen, for tutorials.</summary>
    public static LevelGoalController? Instance => instance.Value;

    static bool InGame => GamePlayManager.Instance is { inGame: true };

    protected override void OnCreate() => instance.Value = this;

    /// <param name="customLevel">The number shown, where levels count on their own; else -1.</param>
    public void Init(LevelData levelData, int levelId, int customLevel)
    {
        (this.levelData, this.levelId) = (levelData, levelId);
        // Levels with their own numbering never look hard: is_hard 1 with customLevel 3 gives the
        // plain title and 3, while customLevel -1 with levelId 12 gives the hard title and 12.
        bool hard = customLevel == -1 && levelData.is_hard == 1;
        txtTitle.Text = $"{I18nExtension.GetTextI18n(hard ? "level_hard" : "level")} {(customLevel == -1 ? levelId : customLevel)}";
        txtTitle.Style = hard ? "title hard" : "title";
        (imgBg.Picture, imgTitle.Picture) = hard ? ("panel_hard", "ribbon_hard") : ("panel", "ribbon");
        candyDeco.CheckShowBatDeco(hard);
        UpdateGoalUi();
        CheckTutorial();
        boosterCtrl.CheckRecomentBoost(levelData);
    }

    void UpdateGoalUi()
    {
        levelGoalIcon.Picture = APIManager.GetIconGoal(levelData);
        txtGoal.Text = $"{APIManager.GetLevelGoal(levelData)}";
        ShowConditions(levelData);
    }

    public void CheckTutorial()
    {
        var popups = PopupManager.Instance;
        if (InGame || popups.IsActivePopup(UIConstants.UIWorldTour) || popups.IsActivePopup(UIConstants.UIEventTulip)) return;
        var tutorials = TutorialMapManager.Instance;
        if (!tutorials.IsTutorialTrigger(TUTORIAL_LOCATION.LEVEL_GOAL, levelId, GamePlayManager.currentHotel)) return;
        // Set before the tutorial starts. PlayFromMap reads it and takes no boosters from the
        // stock for these three tutorials.
        boosterCtrl.OnTheHouse = tutorials.tutorialMapData?.save_key is "mtut_lv7" or "mtut_lv28" or "mtut_lv30";
        tutorials.StartTutorial();
    }

    protected override void InitEvents()
    {
        base.InitEvents();
        // The term is chosen from levelData here, not at the tap, so Init has to run first.
        ExplainGoal(levelGoalType, levelData);
    }

    public override void OnClickBtnPlay()
    {
        if (IsClosing || APIManager.RefusesLevel()) return;
        // Asked before CloseAllPopupsBut closes the tour's popup; asked later, a tour level would
        // be started as Normal.
        bool onTour = PopupManager.Instance.IsActivePopup(UIConstants.UIWorldTour);
        if (onTour && EventWT.EventManagers.eventData.Refuses()) return;
        hideCallBack = null;
        OnHideAnimation();
        GamePlayManager.currentMode = onTour ? LevelModeType.WorldTour : LevelModeType.Normal;
        PopupManager.Instance.CloseAllPopupsBut(this);
        if (InGame) PlayHere();
        else PlayFromMap();
        GameAnalytics.TrackEventGamePlayOld("ClickPlayLevel", PlayReport());
        if (GamePlayManager.currentMode == LevelModeType.WorldTour) GameAnalytics.TrackEvent("ClickPlayWorldTour");
    }

    /// <summary>After a win: the next level begins in the same hotel. The picked boosters are paid for as it goes on.</summary>
    void PlayHere()
    {
        // Restart plays currentLevel, so the number has to go up first.
        GamePlayManager.currentLevel++;
        TopBarManager.Instance.UpdateTopBarConfig();
        LevelExit.Restart();
    }

    void PlayFromMap()
    {
        TopBarManager.Instance.HideTopBar();
        TopBarManager.Instance.ClearTopBarConfig();
        APIManager.LoadToGameplay(levelId);
        EventEndless.APIManager.CheckToGetNewLeader();
        if (!boosterCtrl.OnTheHouse) CheckMinusBoost("LEVEL_GOAL");
    }

    public override void OnClickBtnClose()
    {
        if (IsClosing) return;
        Leave();
        if (InGame) LevelExit.ToMap();
    }

    public override void OnClickBtnOutSide()
    {
        // Between levels a tap outside does nothing: Leave alone would hide the popup without
        // going to the map.
        if (!IsClosing && !InGame) Leave();
    }

    void Leave()
    {
        // Does nothing when no level exists or none is paused.
        GamePlayManager.Instance?.UnPause();
        OnHideAnimation();
        EventManager.Fire(new LevelGoalQuit());
    }
}
