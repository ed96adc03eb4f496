namespace GamePlay;

/// <summary>The level is lost: why, how far it went, and a way to try again.</summary>
public sealed class UIGameLose() : LosePopup("RetryGameLose", "LoseUpgradeBtnClick", "LoseClose")
{
    protected override bool HasHeart => HeartManager.CanPlay();
    protected override string BuyHeartPopup => UIConstants.UIBuyHeart;

    protected override void TrackEvent(Dictionary<string, object> report)
    {
        GameAnalytics.TrackEventGamePlayOld("GameLose", report);
        GameAnalytics.SetLastLevelLose();
        LevelReport.TimesLost++;
    }
}
