/*
 * Feeds the shared heart popup with the tour's hearts and the offer from the global table. Its
 * report extends a copy of the base report with the event id, or 0 when there is no event data.
 */
namespace EventWT;

public sealed class UIBuyHeartWT : BuyHeartPopup
{
    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    protected override HeartOffer Offer =>
        new(Rules.heartCost, Rules.heartBuyNum, Rules.heartRewardVideoNum, TRACK_EVENT_NAME.BUY_HEART_WORLD_TOUR, "HEART_WATCH_WT");

    protected override int Missing => HeartEventManager.GetMissing();
    protected override void AddHeart(int num) => HeartEventManager.AddHeart(num);
    protected override bool Refuses() => EventManagers.eventData.Refuses();
    protected override Dictionary<string, object> Report() => new(base.Report()) { ["event_id"] = EventManagers.eventData?.id ?? 0 };
}
