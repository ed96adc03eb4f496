/*
 * Tests the rules of upgrades without the screen, on a small hotel table of its own. UpgradeOrder
 * checks and takes the price, UpgradeDelivery runs the wait and can shorten it with gems or ads,
 * and only Claim makes the new level count for UpgradeManager. UpgradeUtils answers questions
 * about the whole hotel from the same saved data. The game object supplies saved data and clock,
 * so waiting is done with Wait.
 */
using GamePlay;

namespace Lobbyhop.Tests;

public sealed class UpgradeTests : IDisposable
{
    // The pan drives the hidden pot; the bed is there from level 9 on.
    const string Hotel = """
        { "exchangeRate": 30, "data": [
          { "id": 1, "configName": "pan", "level": 1, "unlockAt": 1, "targetIds": [7] },
          { "id": 1, "configName": "pan", "level": 2, "unlockAt": 1, "targetIds": [7], "costCoin": 500, "timeDelivery": 14400, "gemDelivery": 10 },
          { "id": 1, "configName": "pan", "level": 3, "unlockAt": 1, "targetIds": [7], "costCoin": 900, "costGem": 2 },
          { "id": 7, "configName": "pot", "level": 1, "hide": 1 },
          { "id": 2, "configName": "bed", "level": 1, "unlockAt": 9 },
          { "id": 2, "configName": "bed", "level": 2, "unlockAt": 9, "costCoin": 1 } ] }
        """;

    readonly EconomyGame game = new(Hotel);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Makes a new order for the pan at the given level from the table in use.
    /// </summary>
    static UpgradeOrder Next(int level) => new(1, UpgradeManager.GetUpgradeDatas(1)!.Find(1, level)!);

    [Fact]
    public void A_bought_level_counts_once_it_is_claimed()
    {
        CurrencyManager.AddCoin(1, 500);
        Assert.True(Next(2).Buy());
        Assert.Equal(0, CurrencyManager.GetCoin(1));
        // Bought and paid, but the four hours are not over, so there is nothing to claim yet.
        Assert.Empty(UpgradeUtils.GetListItemsNeedClaim(1, out _)!);

        game.Wait(14400);
        // Even when the time is up the old level counts until the claim.
        Assert.Equal(1, UpgradeManager.GetUpgradeData("pan")!.level);
        Assert.Equal([2], UpgradeUtils.GetListItemsNeedClaim(1, out _)!.Select(r => r.level));

        new UpgradeDelivery(1, 1).Claim();
        Assert.Equal(2, UpgradeManager.GetUpgradeData("pan")!.level);
        // The pot has no upgrades of its own; the pan names it in targetIds, so asking for the pot
        // gives the data of the pan.
        Assert.Equal("pan", UpgradeManager.GetUpgradeData("pot")!.configName);
        Assert.Empty(UpgradeUtils.GetListItemsNeedClaim(1, out _)!);
    }

    [Fact]
    public void Gems_make_up_for_missing_coins()
    {
        CurrencyManager.AddCoin(1, 320);
        // The price is 500 and 320 are there, so 180 are missing; at 30 coins a gem that is 6
        // gems.
        Assert.Equal((180, 6), (Next(2).MissingCoins, Next(2).Gems));
        Assert.False(Next(2).Buy());
        // A refused purchase takes nothing, not even the coins that were there.
        Assert.Equal(320, CurrencyManager.GetCoin(1));
        CurrencyManager.AddGem(6);
        Assert.True(Next(2).Buy());
        Assert.Equal((0, 0), (CurrencyManager.GetGem(), CurrencyManager.GetCoin(1)));
    }

    [Fact]
    public void Each_ad_takes_an_hour_and_four_gems_off()
    {
        CurrencyManager.AddCoin(1, 500);
        Next(2).Buy();
        var delivery = new UpgradeDelivery(1, 1);
        delivery.WatchAdSuccess();
        // One ad takes 14400 s down to 10800 and the price from 10 gems to 6.
        Assert.Equal((6, 10800.0), (delivery.Gems, delivery.SecondsLeft));
        delivery.WatchAdSuccess();
        Assert.False(delivery.IsDue);
        delivery.WatchAdSuccess();
        // Three hours off would still leave one of the four, yet the third ad makes the delivery
        // due. At four gems an ad, the price of 10 is used up by then.
        Assert.True(delivery.IsDue);
    }

    [Fact]
    public void Not_waiting_is_paid_once()
    {
        CurrencyManager.AddCoin(1, 500);
        Next(2).Buy();
        var delivery = new UpgradeDelivery(1, 1);
        // Without gems the call fails and the delivery goes on waiting.
        Assert.False(delivery.SpeedUp());
        CurrencyManager.AddGem(25);
        Assert.True(delivery.SpeedUp());
        // The second call reports success because the delivery is already due, but takes no more
        // gems: 25 less 10 leave 15. The ad after it changes nothing either.
        Assert.True(delivery.SpeedUp());
        delivery.WatchAdSuccess();
        Assert.Equal(15, CurrencyManager.GetGem());
        Assert.True(delivery.IsDue);
    }

    [Fact]
    public void In_the_other_mode_an_ad_halves_the_wait_and_the_last_one_ends_it()
    {
        game.Rules.enableWatchAdsDouble = 1;
        CurrencyManager.AddCoin(1, 500);
        Next(2).Buy();
        // Half of the four hours pass first, so the ads start from 7200 s.
        game.Wait(7200);
        var delivery = new UpgradeDelivery(1, 1);
        // The first three ads halve the rest; the fourth ends it instead of leaving 450 s.
        foreach (int left in new[] { 3600, 1800, 900, 0 })
        {
            delivery.WatchAdSuccess();
            Assert.Equal(left, delivery.SecondsLeft);
        }
    }

    [Theory]
    [InlineData(3600, 900, 1)]
    [InlineData(1920, 900, 2)]
    [InlineData(7680, 3600, 5)]
    [InlineData(3600, 0, 1)]
    public void Gems_for_the_time_left(int whole, int left, int gems) =>
        Assert.Equal(gems, UpgradeDelivery.CalculateGemDeliveryCost(whole, left));

    [Fact]
    public void What_others_ask_about_the_upgrades()
    {
        Assert.False(UpgradeUtils.CanMakeUpgrade(1, checkEnoughCoinGem: true));
        Assert.True(UpgradeUtils.CanMakeUpgrade(1, checkEnoughCoinGem: false));
        CurrencyManager.AddCoin(1, 1);
        // One coin would pay for the bed, but the bed is only sold from level 9 on. Unlocking
        // level 8 makes 9 the next level, and then the answer is yes.
        Assert.False(UpgradeUtils.CanMakeUpgrade(1, checkEnoughCoinGem: true));
        game.Unlock(1, level: 8);
        Assert.True(UpgradeUtils.CanMakeUpgrade(1, checkEnoughCoinGem: true));

        CurrencyManager.AddCoin(1, 1400);
        CurrencyManager.AddGem(2);
        Next(2).Buy();
        Next(3).Buy();
        // The pan has reached its last level and the bed has not, so one item is at its maximum
        // and the hotel is not full.
        Assert.Equal(1, UpgradeUtils.GetUpgradeMaxCount(1, checkDeliveryTime: true));
        Assert.False(UpgradeUtils.IsFullUpgrade(1, checkDeliveryTime: true));
        // The two methods answer differently for hotel 2, and callers have to choose between them
        // with that in mind.
        Assert.Equal((false, true), (UpgradeUtils.IsFullUpgrade(2, true), UpgradeUtils.IsFullUpgradeVer2(2, true)));
    }

    [Fact]
    public void The_upgrade_screen_consoles_after_losses()
    {
        game.Unlock(1, level: 5);
        GamePlayManager.previousState = GamePreviousState.NotEnoughCoin;
        // The screen is offered at the first loss and then again at the fourth, three losses
        // later.
        Assert.Equal([true, false, false, true], Losses(4));
        UpgradeManager.ResetCountLose();
        // After a reset the first loss no longer counts as special; the offer comes with the
        // third.
        Assert.Equal([false, false, true], Losses(3));
        CurrencyManager.AddCoin(1, 500);
        GamePlayManager.previousState = GamePreviousState.Win;
        Assert.True(UpgradeManager.CanAutoShowUpgrade());

        static IEnumerable<bool> Losses(int count)
        {
            for (int i = 0; i < count; i++)
            {
                UpgradeManager.CountLoseTime();
                // The method runs only as Assert.Equal reads it, so each loss is counted just
                // before its question is asked.
                yield return UpgradeManager.CanAutoShowUpgrade();
            }
        }
    }
}
