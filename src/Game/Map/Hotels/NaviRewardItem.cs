/*
 * Shows one hotel's coin reward, either counting down or ready to claim. Show starts a tick each
 * second that compares the due time in the hotel's record with the device clock, and Tick ends it
 * once nothing is left. Claim writes a new due time, starts the display again and then pays out,
 * so the record decides what is due.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The coins that a hotel earns by itself: there to be taken, or on their way.</summary>
public sealed class NaviRewardItem : Component
{
    Routine? ticking;

    public Node countDown = null!, available = null!;
    public Label txtReward = null!, txtTimer = null!;
    public Image imgCoin = null!, imgCoin2 = null!;
    public Button btnClaim = null!;

    /// <summary>Where the coins fly off.</summary>
    public Node flyItemPos = null!;

    static TableGlobal Rules => TableManager.Instance.tableGlobal;
    static DataHotel Record(int hotelId) => DataManager.Get().GetDataHotel(hotelId);

    public void Show(int hotelId)
    {
        imgCoin.Sprite = imgCoin2.Sprite = CommonResources.LoadIconCoin(hotelId);
        txtReward.Text = $"+{Rules.rewardHotelCoin}";
        ticking?.End();
        ticking = this.InvokeRepeatingSafe(() => Tick(hotelId), 0, 1);
        // Runs after the field is set, so that coins already due can end the routine just started.
        Tick(hotelId);
    }

    void Tick(int hotelId)
    {
        var left = TimeLeft(hotelId);
        (countDown.Active, available.Active) = (left > TimeSpan.Zero, left <= TimeSpan.Zero);
        txtTimer.Text = GameUtils.GetTimeStringByTimeSpan(left);
        if (available.Active) ticking?.End();
    }

    static TimeSpan TimeLeft(int hotelId)
    {
        DateTime due = default;
        // A stored time that does not parse counts as zero left, so the coins show as available.
        return DateTimeUtils.TryParseExact(Record(hotelId).TimeReward, ref due) ? due - Stage.Current.Clock.DeviceNow : TimeSpan.Zero;
    }

    /// <summary>From now on the hotel earns its next coins.</summary>
    public void Restart(int hotelId) =>
        Record(hotelId).TimeReward = DateTimeUtils.GetStringFormatExact(Stage.Clock.DeviceNow.AddSeconds(Rules.rewardHotelInterval));

    public void Claim(int hotelId)
    {
        if (TimeLeft(hotelId) > TimeSpan.Zero) return;
        // Must precede Show, which would otherwise find nothing left and end the countdown at
        // once.
        Restart(hotelId);
        Show(hotelId);
        var coins = new GameRewardItem(RewardType.Coin, Rules.rewardHotelCoin, _hotelId: hotelId);
        EffectUtil.CreatRewardFlySimple(coins, Node, flyItemPos);
        GameUtils.SaveGameRewardItem(coins, raiseEvent: true,
            new() { ["change_type"] = TRACK_EVENT_NAME.CLAIM_HOTEL_REWARD, ["hotel_id"] = hotelId });
        GameAnalytics.TrackEvent("CLAIM_HOTEL_REWARD", new() { ["hotel_id"] = hotelId });
    }
}
