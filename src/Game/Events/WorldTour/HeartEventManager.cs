/*
 * Supplies the shared heart pool with the world tour's values. The count is read from and written
 * to the tour's saved data, while the limits and the interval come from the global table.
 */
using GamePlay;

namespace EventWT;

/// <summary>The world tour's own lives, by the settings of the map's.</summary>
public sealed class HeartEventManager : HeartPool<HeartEventManager>
{
    static TableGlobal Settings => TableManager.Instance.tableGlobal;
    static DataWorldTour Tour => DataManager.Get().worldTour;
    protected override DataItemBase Data => Tour;
    protected override int Hearts { get => Tour.Hearts; set => Tour.Hearts = value; }
    protected override int Max => Settings.heartMax;
    protected override int Interval => Settings.heartInterval;
    protected override int UnlimitMax => Settings.heartUnlimitMax;
    /// <summary>
    /// Both must hold: the current mode is the world tour, and the event has time left, so 0
    /// remaining gives false.
    /// </summary>
    protected override bool CountsNow => GamePlayManager.currentMode == LevelModeType.WorldTour && EventManagers.GetTimeRemainEvent() > 0;
    protected override void AnnounceUnlimit() => EventManager.Fire(new UnLimitHeartWTEvent());
}
