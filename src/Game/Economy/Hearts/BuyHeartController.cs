/// <summary>Sells the hearts for the levels of the map.</summary>
public sealed class BuyHeartController : BuyHeartPopup
{
    static TableGlobal Rules => TableManager.Instance.tableGlobal;
    protected override HeartOffer Offer =>
        new(Rules.heartCost, Rules.heartBuyNum, Rules.heartRewardVideoNum, TRACK_EVENT_NAME.BUY_HEART, "HEART_WATCH");
    protected override int Missing => HeartManager.GetMissing();
    protected override void AddHeart(int num) => HeartManager.AddHeart(num);
}
