/*
 * Covers the daily bonus from popup to reminder. A claim pays through UIGameReward, is recorded by
 * DailyBonusManager, and lets the popup's opener go on when all is closed. Days pass by running
 * one long frame, so popups that are open live through the change of date.
 */
using Lobbyhop.Host.Device;

namespace Lobbyhop.Tests;

public sealed class DailyBonusTests : IDisposable
{
    readonly InterfaceGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Two_open_popups_pay_once_and_both_let_their_opener_go_on()
    {
        TableManager.Instance.tableGlobal.enableDoubleDailyBonus = 0;
        int coins = CurrencyManager.GetCoin(1), closed = 0;
        var lower = game.Open<DailyBonusController>(UIConstants.UIDailyBonus, closed: () => closed++);
        var upper = game.Open<DailyBonusController>(UIConstants.UIDailyBonus, closed: () => closed++);
        upper.OnClickBtnOutSide();
        game.Run(2);
        // The upper popup's opener is still waiting, because the reward on top has to be claimed
        // first.
        Assert.Equal(0, closed);
        game.Stage.Find<UIGameReward>()!.btnClaim.Click();
        // The day is already claimed, so this popup pays nothing, but it still has to close and
        // call its opener.
        lower.OnClickBtnOutSide();
        game.Run(4);
        Assert.Equal((coins + 100, 2), (CurrencyManager.GetCoin(1), closed));

        game.Stage.Frame(TimeSpan.FromDays(1).TotalSeconds);
        Assert.Equal(2, DailyBonusManager.GetDayRewards());
    }

    [Fact]
    public void A_popup_that_was_opened_before_midnight_pays_and_records_the_day_that_it_shows()
    {
        TableManager.Instance.tableGlobal.enableDoubleDailyBonus = 0;
        DailyBonusManager.SaveDailyBonusState(4);
        PassDay();
        var popup = game.Open<DailyBonusController>(UIConstants.UIDailyBonus);
        int coins = CurrencyManager.GetCoin(1);
        PassDay();
        // The popup shows day 5, worth 300. Asked again now, the day would be 1, because one was
        // missed; the popup must keep what it showed. The claim counts from today, so the next day
        // offers 6.
        popup.OnClickBtnOutSide();
        PassDay();
        Assert.Equal((coins + 300, 6), (CurrencyManager.GetCoin(1), DailyBonusManager.GetDayRewards()));

        void PassDay() => game.Stage.Frame(TimeSpan.FromDays(1).TotalSeconds);
    }

    [Theory]
    [InlineData(false, 3000)]
    [InlineData(true, 3001)]
    public void Reminders_come_at_eight_on_the_mornings_without_a_claim(bool claimed, int firstId)
    {
        var clock = game.Stage.Clock;
        // Seven in the morning, so today's reminder at eight is still ahead.
        game.Stage.Frame((clock.DeviceNow.Date.AddDays(1).AddHours(7) - clock.DeviceNow).TotalSeconds);
        if (claimed) DailyBonusManager.SaveDailyBonusState(DailyBonusManager.GetDayRewards());
        DailyBonusManager.CheckPushNotification();

        var pending = ((HeadlessNotifications)game.Stage.Options.Notifications).Waiting;
        // Ids run from 3000 for today to 3006. A claim today removes the first and leaves six.
        Assert.Equal(Enumerable.Range(firstId, 3007 - firstId), pending.Keys);
        var morning = clock.DeviceNow.Date.AddHours(8);
        // The id minus 3000 is the number of days from today, so 3002 is due at eight the day
        // after tomorrow.
        Assert.All(pending.Values, n => Assert.Equal(morning.AddDays(n.Id - 3000), n.At, TimeSpan.FromSeconds(1)));
    }
}
