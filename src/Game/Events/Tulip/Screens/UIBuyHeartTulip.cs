/*
 * Fills in BuyHeartPopup for the tulip event. The offer comes from the global table, hearts are
 * counted and added through HeartEventManager, and the report gains the round's id, or 0 without a
 * round.
 */
namespace EventTulip;

public sealed class UIBuyHeartTulip : BuyHeartPopup
{
    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    protected override HeartOffer Offer => new(
        Rules.heartCostTulip, Rules.heartBuyNumTulip, Rules.heartRewardVideoNumTulip, TRACK_EVENT_NAME.BUY_HEART_TULIP,
            "HEART_WATCH_TULIP");

    protected override int Missing => HeartEventManager.GetMissing();
    protected override void AddHeart(int num) => HeartEventManager.AddHeart(num);
    protected override bool Refuses() => APIManager.eventData.Refuses();
    protected override Dictionary<string, object> Report() => new(base.Report()) { ["event_id"] = APIManager.eventData?.id ?? 0 };
}
