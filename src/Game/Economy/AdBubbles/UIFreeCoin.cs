/*
 * Offers coins for a video: OnShow displays the amount, the button starts the video, and GiveCoins
 * opens the reward box and hides the popup.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Coins of the current hotel for a video.</summary>
public sealed class UIFreeCoin : UIPopup
{
    const string Placement = "FreeCoinTopbar";

    public Button btnWatch = null!;
    public Label txtCoins = null!;
    public Image imgCoin = null!;

    /// <summary>
    /// Built anew at each read from the table and the current hotel, so the amount shown and the
    /// amount given share one source.
    /// </summary>
    static GameRewardItem Reward =>
        new(RewardType.Coin, TableManager.Instance.tableGlobal.numCoinWatchAdsFree, _hotelId: GamePlayManager.currentHotel);

    public override void OnShow()
    {
        base.OnShow();
        txtCoins.Text = $"+{Reward.number}";
        imgCoin.Sprite = Reward.GetIcon();
        GameAnalytics.TrackEvent("AdsFreeCoinOpen");
    }

    protected override void InitEvents() => btnWatch.AddListener(OnClickBtnWatch);

    void OnClickBtnWatch() => UIUtils.WatchVideo(btnWatch.Node, Placement, WatchAdsPlace.normal, GiveCoins, "ClickWatchAdsFreeCoin");

    void GiveCoins()
    {
        var report = new Dictionary<string, object> { ["type"] = Placement };
        UIUtils.CreatRewardBox(new() { rewards = [Reward], hotelId = -1 }, report);
        GameAnalytics.TrackEvent("AdsFreeCoinTopbar", report);
        // The reward box above opens even if this popup has gone; only hiding needs it alive.
        if (Alive) OnHideAnimation();
    }
}
