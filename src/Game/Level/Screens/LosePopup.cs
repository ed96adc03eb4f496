/*
 * Reports the loss when the popup appears, then offers a retry, an upgrade or the map. Subclasses
 * supply the heart check, the popup opened when there is no heart, the sending of the report and,
 * where needed, a refusal. A retry restarts the level in the same hotel, while the map button
 * shares its way out with closing.
 */
using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>A lost level that costs a heart: try again, upgrade first, or go back to the map.</summary>
public abstract class LosePopup(string retryEvent, string upgradeEvent, string closeEvent) : UIPopup
{
    public Button btnPlay = null!, btnMap = null!;
    public UpgradeBtnController upgradeBtn = null!;
    public BoosterController? boosterController;

    protected static GamePlayManager Level => GamePlayManager.Instance!;

    protected abstract bool HasHeart { get; }
    protected abstract string BuyHeartPopup { get; }

    /// <summary>The level would count for nothing any more, and the player is told so.</summary>
    protected virtual bool Refuses() => false;

    protected override void OnEnable()
    {
        // The report reads the picked boosters, so it has to come before boostData is reset. Track
        // catches an exception from it, so the reset still happens.
        LevelReport.Track("track event lose fail ", () =>
        {
            var report = LevelReport.OfLoss();
            report["lose_by"] = GamePlayManager.previousState.ToString();
            TrackEvent(report);
        });
        GamePlayManager.boostData.Reset();
    }

    protected abstract void TrackEvent(Dictionary<string, object> report);

    protected override void InitEvents()
    {
        upgradeBtn.SetActionOnClick(() => GameAnalytics.TrackEvent(upgradeEvent));
        btnPlay.AddListener(OnClickBtnPlay);
        btnMap.AddListener(OnClickBtnClose);
        AchievementManager.GameLoseEvent();
        ChapterManager.GameLoseEvent();
        boosterController?.CheckRecomentBoost(Level.currentLevelData);
        boosterController?.CheckShowHandRecoment();
    }

    public void OnClickBtnPlay()
    {
        if (IsClosing || Refuses()) return;
        // Without a heart this popup stays open and nothing restarts, so Play can be tapped again
        // later.
        if (!HasHeart)
        {
            PopupManager.Instance.OpenPopup(BuyHeartPopup);
            return;
        }
        OnHideAnimation();
        LevelExit.Restart();
        GameAnalytics.TrackEvent(retryEvent);
    }

    public override void OnClickBtnClose()
    {
        if (IsClosing) return;
        OnHideAnimation();
        LevelExit.ToMap();
        GameAnalytics.TrackEvent(closeEvent);
    }
}
