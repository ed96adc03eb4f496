using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>The level is lost: why, how far it went, and a way to try again.</summary>
public sealed class UIGameLose : UIPopup
{
    public Button btnPlay = null!, btnMap = null!;
    public Node groupCondition = null!;
    public Image iconCondition = null!, iconGoal = null!;
    public Label txtGoal = null!, txtReason = null!;
    public BoosterController? boosterController;

    LevelData currentLevel = new();

    protected override void OnEnable()
    {
        currentLevel = GamePlayManager.Instance!.currentLevelData;
        iconCondition.Picture = LoseReason.ConditionIcon(GamePlayManager.previousState);
        groupCondition.Active = iconCondition.Picture != "";
        txtReason.SetTextI18n("SecondChance/reason_lose" + (int)GamePlayManager.previousState);
        iconGoal.Picture = APIManager.GetIconGoal(currentLevel);
        txtGoal.Text = $"{APIManager.GetGameScore(currentLevel, GamePlayManager.dataCount)}/{APIManager.GetLevelGoal(currentLevel)}";
        TrackEvent();
        GamePlayManager.boostData.Reset();
    }

    protected override void InitEvents()
    {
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

    public void OnClickBtnUpgrade()
    {
        UIUtils.OpenUpgrade();
        GameAnalytics.TrackEvent("LoseUpgradeBtnClick");
    }

    void TrackEvent()
    {
        var count = GamePlayManager.dataCount;
        var report = LevelReport.Run(currentLevel, GamePlayManager.boostData).With(count, "coin_earn", count.gold);
        report["lose_by"] = GamePlayManager.previousState.ToString();
        report["lose_times"] = LevelReport.TimesLost;
        GameAnalytics.TrackEvent("GameLose", report);
        GameAnalytics.SetAllUserProperty("LAST_LEVEL_LOSE", GameAnalytics.GetLevelFormat());
        LevelReport.TimesLost++;
    }
}
