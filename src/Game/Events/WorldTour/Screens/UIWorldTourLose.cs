using EventWT;
using GamePlay;

/// <summary>A level of the world tour is lost. It costs one of the tour's hearts, and the slot stays the same.</summary>
public sealed class UIWorldTourLose() : LosePopup("RetryGameLoseWorldTour", "LoseWorldTourUpgradeClick", "LoseWorldTourClose")
{
    public EventHeartPanel hearts = null!;

    protected override bool HasHeart => HeartEventManager.CanPlay();
    protected override string BuyHeartPopup => UIConstants.UIBuyHeartWT;
    protected override bool Refuses() => EventManagers.eventData.Refuses();

    protected override void OnEnable()
    {
        base.OnEnable();
        Level.ChargeLife();
    }

    protected override void InitEvents()
    {
        base.InitEvents();
        hearts.Show<HeartEventManager, HeartWTChangeEvent>(buyPopup: null);
    }

    protected override void TrackEvent(Dictionary<string, object> report)
    {
        report["lose_times"] = LevelReport.TimesLost;
        report["level_play"] = EventManagers.GetCurrentLevel();
        GameAnalytics.TrackEventGamePlayOld("GameLoseWorldTour", report);
    }
}
