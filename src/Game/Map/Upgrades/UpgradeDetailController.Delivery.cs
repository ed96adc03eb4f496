/*
 * Runs the countdown of the selected item while its delivery is under way. Init starts it through
 * ShowDelivery, and Tick then refreshes price, time, bar and ad offers. When no time is left, Tick
 * stops itself and has the controller select the item again, which rebuilds the panel in its new
 * state. Paying or watching an ad changes the saved delivery through UpgradeDelivery.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

// The wait for what was bought, and the ways to shorten it.
public sealed partial class UpgradeDetailController
{
    const string GiftTutorial = "mtut_lv8";

    /// <summary>
    /// Null while no countdown is shown.
    /// </summary>
    Routine? ticking;

    public Label txtTimer = null!;
    public Image imgTimerProgress = null!;
    public Button btnSpeedUp = null!;
    public PriceTag speedUpPrice = null!;

    /// <summary>An ad takes some time off, half of it, or all that is left.</summary>
    public Button btnSpeedUpAds = null!, btnSpeedUpAdsDouble = null!, btnGetForFree = null!;
    Button[] AdOffers => [btnSpeedUpAds, btnSpeedUpAdsDouble, btnGetForFree];

    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    /// <summary>
    /// Made anew at each read for the item selected at that moment. As a gift it costs neither
    /// coins nor gems.
    /// </summary>
    UpgradeDelivery Delivery => new(Item.HotelId, Item.ItemId)
    {
        IsGift = UpgradeDelivery.IsHalving && TutorialMapManager.Instance.tutorialMapData?.save_key == GiftTutorial,
    };

    void ShowDelivery() => ticking = this.InvokeRepeatingSafe(Tick, 0, 1);

    void StopTicking()
    {
        ticking?.End();
        ticking = null;
    }

    void Tick()
    {
        var delivery = Delivery;
        double left = delivery.SecondsLeft;
        if (left <= 0)
        {
            StopTicking();
            controller.UpdateUiState(selectedItem);
            return;
        }
        speedUpPrice.Show(Item.HotelId, delivery.Coins, delivery.Gems);
        txtTimer.Text = UpgradeUtils.GetDeliveryTimeFormat((int)left);
        // With 600 seconds of delivery and 150 left the bar stands at 1 - 150 / 600 = 0.75. The
        // cast to float keeps the division from dropping the fraction.
        imgTimerProgress.Fill = 1 - (int)left / (float)Item.Current.timeDelivery;
        ShowAdOffers(left);
    }

    void ShowAdOffers(double left)
    {
        bool ads = AllAdsManager.Instance.IsCanShowRewardedVideo();
        // At most one of the three offers shows, and none without a video to watch.
        bool last = left <= (UpgradeDelivery.IsHalving ? Rules.upgradeTimeEndWatchAdsDouble : Rules.upgradeTimeDecrease);
        btnGetForFree.Node.Active = ads && last;
        btnSpeedUpAdsDouble.Node.Active = ads && !last && UpgradeDelivery.IsHalving;
        btnSpeedUpAds.Node.Active = ads && !last && !UpgradeDelivery.IsHalving;
    }

    void OnClickBtnSpeedUp()
    {
        var delivery = Delivery;
        // Success leaves the delivery due, so the claim need not wait for the next repeat.
        if (delivery.SpeedUp()) controller.CheckNeedClaimItems();
        else UIUtils.OpenSmallIAP(delivery.Gems);
    }

    void OnClickBtnAds(Button offer)
    {
        // Taken before the video starts, so the time comes off the item it was watched for, even
        // if another is selected by then.
        var delivery = Delivery;
        UIUtils.WatchVideo(offer.Node, "UPGRADE_SPEEDUP", WatchAdsPlace.normal, () =>
        {
            delivery.WatchAdSuccess();
            if (ticking != null) Tick();
        });
    }
}
