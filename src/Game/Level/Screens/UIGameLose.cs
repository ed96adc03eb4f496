using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>The level is lost: why, how far it went, and a way to try again.</summary>
public sealed class UIGameLose : UIPopup
{
    public Button btnPlay = null!, btnMap = null!;
    public UpgradeBtnController upgradeBtn = null!;
    public BoosterController? boosterController;

    LevelData currentLevel = new();

    protected override void OnEnable()
    {
        currentLevel = GamePlayManager.Instance!.currentLevelData;
        TrackEvent();
        GamePlayManager.boostData.Reset();
    }

    protected override void InitEvents()
    {
        upgradeBtn.SetActionOnClick(static () => GameAnalytics.TrackEvent("LoseUpgradeBtnClick"));
        btnPlay.AddListener(OnClickBtnPlay);
        btnMap.AddListener(OnClickBtnClose);
        AchievementManager.GameLoseEvent();
        ChapterManager.GameLoseEvent();
        boosterController?.CheckRecomentBoost(currentLevel);
        boosterController?.CheckShowHandRecoment();
    }

    public void OnClickBtnPlay()
    {
        if (IsClosing) return;
        if (!HeartManager.CanPlay())
        {
            PopupManager.Instance.OpenPopup(UIConstants.UIBuyHeart);
            return;
        }
        OnHideAnimation();
        LevelExit.Restart();
        GameAnalytics.TrackEvent("RetryGameLose");
    }

    public override void OnClickBtnClose()
    {
        if (IsClosing) return;
        OnHideAnimation();
        LevelExit.ToMap();
        GameAnalytics.TrackEvent("LoseClose");
    }

    void TrackEvent()
    {
        var count = GamePlayManager.dataCount;
        var report = LevelReport.Run(currentLevel, GamePlayManager.boostData).With(count, "coin_earn", count.gold);
        report["lose_by"] = GamePlayManager.previousState.ToString();
        GameAnalytics.TrackEventGamePlayOld("GameLose", report);
        GameAnalytics.SetLastLevelLose();
        LevelReport.TimesLost++;
    }
}
