using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>What the next level asks for, and which boosters come along.</summary>
public sealed partial class LevelGoalController : UIPopup
{
    static readonly Latest<LevelGoalController> instance = new();

    public Label txtTitle = null!, txtGoal = null!;
    public Image levelGoalIcon = null!, imgTitle = null!, imgBg = null!;
    public Button btnPlay = null!;

    /// <summary>The goal, and what the level forbids. A tap explains.</summary>
    public Button levelGoalType = null!, noTrash = null!, noMissKey = null!, noMissOrder = null!;
    public BoosterController boosterCtrl = null!;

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
        bool hard = customLevel == -1 && levelData.is_hard == 1;
        txtTitle.Text = $"{I18nExtension.GetTextI18n(hard ? "level_hard" : "level")} {(customLevel == -1 ? levelId : customLevel)}";
        txtTitle.Style = hard ? "title hard" : "title";
        (imgBg.Picture, imgTitle.Picture) = hard ? ("panel_hard", "ribbon_hard") : ("panel", "ribbon");
        UpdateGoalUi();
        CheckTutorial();
        boosterCtrl.CheckRecomentBoost(levelData);
    }

    void UpdateGoalUi()
    {
        levelGoalIcon.Picture = APIManager.GetIconGoal(levelData);
        txtGoal.Text = $"{APIManager.GetLevelGoal(levelData)}";
        noTrash.Node.Active = APIManager.IsLevelTrash(levelData);
        noMissKey.Node.Active = APIManager.IsLevelMissKey(levelData);
        noMissOrder.Node.Active = APIManager.IsLevelMissOrder(levelData);
    }

    public void CheckTutorial()
    {
        var popups = PopupManager.Instance;
        if (InGame || popups.IsActivePopup(UIConstants.UIWorldTour) || popups.IsActivePopup(UIConstants.UIEventTulip)) return;
        var tutorials = TutorialMapManager.Instance;
        if (!tutorials.IsTutorialTrigger(TUTORIAL_LOCATION.LEVEL_GOAL, levelId, GamePlayManager.currentHotel)) return;
        boosterCtrl.OnTheHouse = tutorials.tutorialMapData?.save_key is "mtut_lv7" or "mtut_lv28" or "mtut_lv30";
        tutorials.StartTutorial();
    }

    protected override void InitEvents()
    {
        btnPlay.AddListener(OnClickBtnPlay);
        ListenToHints();
    }

    public void OnClickBtnPlay()
    {
        if (IsClosing) return;
        hideCallBack = null;
        OnHideAnimation();
        GamePlayManager.currentMode = PopupManager.Instance.IsActivePopup(UIConstants.UIWorldTour) ? LevelModeType.WorldTour : LevelModeType.Normal;
        PopupManager.Instance.CloseAllPopupsBut(this);
        if (InGame) PlayHere();
        else PlayFromMap();
        TrackEvent();
    }

    /// <summary>After a win: the next level begins in the same hotel. The picked boosters are paid for as it goes on.</summary>
    void PlayHere()
    {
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
        if (!boosterCtrl.OnTheHouse) CheckMinusBoost();
    }

    static void CheckMinusBoost()
    {
        var picked = GamePlayManager.boostData;
        if (picked.NeedMinusDoubleIncome) Spend(BoostType.DoubleIncome);
        if (picked.NeedMinusSuperMachine) Spend(BoostType.SuperMachines);
        if (picked.NeedMinusSuperStaff) Spend(BoostType.SuperStaff);
    }

    static void Spend(BoostType type) => CurrencyManager.MinusBooster(type, 1, new()
    {
        ["location"] = GameAnalytics.GetTrackingLocation(),
        ["detail"] = "LEVEL_GOAL",
        ["gameplay_mode"] = GamePlayManager.currentMode.ToString(),
    });

    static void TrackEvent()
    {
        var picked = GamePlayManager.boostData;
        GameAnalytics.TrackEvent("ClickPlayLevel", new()
        {
            ["boost_x2_coin"] = picked.doubleIncome ? 1 : 0,
            ["flash_speed"] = picked.superStaff ? 1 : 0,
            ["supper_staff"] = picked.superMachines ? 1 : 0,
            ["gameplay_mode"] = GamePlayManager.currentMode.ToString(),
        });
        if (GamePlayManager.currentMode == LevelModeType.WorldTour) GameAnalytics.TrackEvent("ClickPlayWorldTour");
    }

    public override void OnClickBtnClose()
    {
        if (IsClosing) return;
        Leave();
        if (!InGame) return;
        // The map would offer the same level again.
        GamePlayManager.previousState = GamePreviousState.None;
        LevelExit.ToMap();
    }

    public override void OnClickBtnOutSide()
    {
        if (!IsClosing && !InGame) Leave();
    }

    void Leave()
    {
        GamePlayManager.Instance?.UnPause();
        OnHideAnimation();
        EventManager.Fire(new LevelGoalQuit());
    }
}
