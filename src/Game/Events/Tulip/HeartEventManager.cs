/*
 * Ties the tulip event's lives to HeartPool, which gets its limits from the global table and its
 * count from the tulip save through these overrides. Writing Hearts goes through DataTulip, so the
 * change events fire as well.
 */
using GamePlay;

namespace EventTulip;

/// <summary>The tulip event's own lives.</summary>
public sealed class HeartEventManager : HeartPool<HeartEventManager>
{
    static TableGlobal Settings => TableManager.Instance.tableGlobal;
    static DataTulip Tulip => DataManager.Get().tulip;
    protected override DataItemBase Data => Tulip;
    protected override int Hearts { get => Tulip.Hearts; set => Tulip.Hearts = value; }
    protected override int Max => Settings.heartMaxTulip;
    protected override int Interval => Settings.heartIntervalTulip;
    protected override int UnlimitMax => Settings.heartUnlimitMaxTulip;
    /// <summary>
    /// True only in a tulip level and while the round has time left; at 0 seconds it is false.
    /// </summary>
    protected override bool CountsNow => GamePlayManager.currentMode == LevelModeType.Tulip && APIManager.GetTimeRemainEvent() > 0;
    protected override void AnnounceUnlimit() => EventManager.Fire(new UnLimitHeartTulipEvent());
}
