/*
 * Covers what the player gets for free each day: the daily bonus, the first spin of the wheel and
 * rewarded videos. The tests move the game's clock and then ask DailyBonusManager, SpinManager or
 * WatchAdsManager, which compare their saved dates with it. Small tables replace the real ones
 * where the amounts must be known.
 */
namespace Lobbyhop.Tests;

public sealed class FreeRewardTests : IDisposable
{
    const int Day = 24 * 3600;

    readonly EconomyGame game = new();

    public void Dispose() => game.Dispose();

    static TableManager Tables => TableManager.Instance;

    /// <summary>
    /// A result of -1 means nothing to claim. After a claim at noon, 12 hours reach the next date
    /// and 35 are still within it; 36 skip a day, so the bonus starts again at 1. It also does
    /// after day 7, and a clock turned back gives nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 0, -1)]
    [InlineData(1, 12, 2)]
    [InlineData(3, 35, 4)]
    [InlineData(3, 36, 1)]
    [InlineData(7, 24, 1)]
    [InlineData(3, -24, -1)]
    public void The_daily_bonus_follows_calendar_days(int noonClaims, int hoursLater, int claimable)
    {
        for (int i = 0; i < noonClaims; i++)
        {
            game.Wait(Day);
            DailyBonusManager.SaveDailyBonusState(DailyBonusManager.GetDayRewards());
        }
        game.Now = game.Now.AddHours(hoursLater);
        Assert.Equal(claimable, DailyBonusManager.GetDayRewards());
    }

    /// <summary>
    /// The list sets the first prices, and the number of the spin picks a built-in one beyond it.
    /// The second spin costs 50 by the list and 0 without an entry; the fourth costs 300 in both
    /// rows.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 50, 100 }, new[] { 0, 50, 100, 300, 600, 1000 })]
    [InlineData(new[] { 0 }, new[] { 0, 0, 100, 300, 600 })]
    public void Spins_get_dearer_until_another_day(int[] listed, int[] prices)
    {
        game.Unlock(1);
        // Exactly the sum of all prices, so the balance ends at 0 only if each spin charged what
        // was announced.
        CurrencyManager.SetCoin(1, prices.Sum());
        Tables.tableSpin = new() { price = [.. listed], spinData = [new() { percentTo = 99 }] };
        foreach (int price in prices)
        {
            Assert.Equal(price, SpinManager.GetPriceToSpin());
            SpinManager.Spin();
        }
        Assert.Equal(0, CurrencyManager.GetCoin(1));

        // A month later the day of the month is usually the same, so comparing that number alone
        // would miss the new day.
        game.Now = game.Now.AddMonths(1);
        Assert.Equal(0, SpinManager.GetPriceToSpin());
    }

    [Fact]
    public void A_wheel_without_a_slice_to_draw_costs_nothing()
    {
        CurrencyManager.SetCoin(1, 100);
        Tables.tableSpin = new() { price = [100] };
        Assert.Equal((-1, 100), (SpinManager.Spin(), CurrencyManager.GetCoin(1)));
    }

    [Fact]
    public void A_slice_wins_up_to_its_bound_and_an_empty_one_never()
    {
        Tables.tableSpin.spinData = [new() { percentTo = 20 }, new() { percentTo = 20 }, new() { percentTo = 99 }];
        // Bounds are inclusive: 20 still belongs to the first slice. The second ends at the same
        // bound, so no number is left for it and 21 goes to the third.
        Assert.Equal([0, 0, 2, 2], new[] { 0, 20, 21, 99 }.Select(SpinManager.GetIndexRewardFromRand));
    }

    [Fact]
    public void The_ladder_repeats_its_top_step_and_a_new_day_resets_it_but_not_the_cool_down()
    {
        Tables.tableWatchAds.data = [new() { reward = [new(RewardType.Gem, 1)] }, new() { reward = [new(RewardType.Gem, 10)] }];
        game.Now = game.Now.Date.AddHours(24).AddMinutes(-1);
        for (int i = 0; i < 5; i++) WatchAdsManager.EarnStep();
        // Five videos pay 1 + 4 × 10 = 41 gems, as the second step repeats. The fifth starts 600
        // seconds of waiting.
        Assert.Equal((41, 600), (CurrencyManager.GetGem(), WatchAdsManager.GetTimeCoolDownWatch()));

        // Two minutes cross midnight: the progress is back at 0, but 480 of the 600 seconds
        // remain.
        game.Wait(120);
        Assert.Equal((0, 480), (WatchAdsManager.GetWatchAdsProgress(), WatchAdsManager.GetTimeCoolDownWatch()));
    }

    [Fact]
    public void Each_cool_down_is_followed_by_a_full_burst()
    {
        Tables.tableWatchAds.data = [new()];
        for (int burst = 0; burst < 2; burst++)
        {
            int videos = 0;
            // The bound of 9 just ends the loop if the limit fails. The second round shows that
            // the count of five starts again after the wait.
            for (; videos < 9 && WatchAdsManager.CanWatchAds(); videos++) WatchAdsManager.EarnStep();
            Assert.Equal(5, videos);
            game.Wait(600);
        }
    }
}
