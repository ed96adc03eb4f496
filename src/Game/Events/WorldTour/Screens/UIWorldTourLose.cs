using EventWT;
using GamePlay;
using Lobbyhop.Host.Interface;

/// <summary>A level of the world tour is lost. It costs one of the tour's hearts, and the slot stays the same.</summary>
public sealed class UIWorldTourLose : UIPopup
{
    public Button btnPlay = null!, btnMap = null!;
    public UpgradeBtnController upgradeBtn = null!;
    public BoosterController boosterController = null!;
    public EventHeartPanel hearts = null!;

    static GamePlayManager Level => GamePlayManager.Instance!;

    protected override void OnEnable()
    {
        TrackEvent();
        GamePlayManager.boostData.Reset();
        Level.ChargeLife();
    }

    protected override void InitEvents()
    {
        btnPlay.AddListener(OnClickBtnPlay);
        btnMap.AddListener(OnClickBtnClose);
        upgradeBtn.SetActionOnClick(static () => GameAnalytics.TrackEvent("LoseWorldTourUpgradeClick"));
        hearts.Show<HeartEventManager>(buyPopup: null);
        AchievementManager.GameLoseEvent();
        ChapterManager.GameLoseEvent();
        boosterController.CheckRecomentBoost(Level.currentLevelData);
        boosterController.CheckShowHandRecoment();
    }

    void OnClickBtnPlay()
    {
        if (!HeartEventManager.CanPlay())
        {
            PopupManager.Instance.OpenPopup(UIConstants.UIBuyHeartWT);
            return;
        }
        OnHideAnimation();
        LevelExit.Restart();
        GameAnalytics.TrackEvent("RetryGameLoseWorldTour");
    }

    public override void OnClickBtnClose()
    {
        OnHideAnimation();
        LevelExit.ToMap();
        GameAnalytics.TrackEvent("LoseWorldTourClose");
    }

    static void TrackEvent()
    {
        var count = GamePlayManager.dataCount;
        var report = LevelReport.Run(Level.currentLevelData, GamePlayManager.boostData).With(count, "coin_earn", count.gold);
        report["lose_by"] = GamePlayManager.previousState.ToString();
        report["lose_times"] = LevelReport.TimesLost;
        report["level_play"] = EventManagers.GetCurrentLevel();
        GameAnalytics.TrackEventGamePlayOld("GameLoseWorldTour", report);
    }
}
