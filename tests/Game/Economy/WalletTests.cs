/*
 * Checks what the player owns and how it changes: gems, coins per hotel, boosters, timed boosters
 * and hearts, and the rewards that events keep for themselves. Amounts go in through
 * CurrencyManager or through the reward functions of GameUtils and are read back from the manager
 * that holds them. EconomyGame collects the analytics reports and the raised events, so a test can
 * also check what was announced, or that nothing was. Expected numbers often include the stock of
 * a new player, which the first test fixes.
 */
namespace Lobbyhop.Tests;

public sealed class WalletTests : IDisposable
{
    readonly EconomyGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Looks only at the latest report, so it has to follow the call directly. Only the named keys
    /// are compared, and expecting null means that the key is missing or has no value.
    /// </summary>
    void Reported(string name, params (string Key, object Value)[] expected)
    {
        var (last, parameters) = game.Reports[^1];
        Assert.Equal(name, last);
        foreach (var (key, value) in expected) Assert.Equal(value, parameters.GetValueOrDefault(key));
    }

    [Fact]
    public void A_new_player_starts_with_three_of_each_booster_and_one_decoration_card()
    {
        Assert.All(Enumerable.Range(0, 6), type => Assert.Equal(3, CurrencyManager.GetBoosterQuantity((BoostType)type)));
        // The second argument of Range is a count, so these are the types 6 to 18.
        Assert.All(Enumerable.Range(6, 13), type => Assert.Equal(0, CurrencyManager.GetBoosterQuantity((BoostType)type)));
        Assert.Equal((0, 1, 0, 5),
            (CurrencyManager.GetGem(), CurrencyManager.GetCardDeco(), CurrencyManager.GetFashionCard(), HeartManager.GetHeart()));
    }

    [Fact]
    public void The_first_regions_old_purse_belongs_to_hotel_1()
    {
        var heard = game.Count<CoinChangeEvent>();
        game.Hotel(1).Coins = 100;
        DataManager.Get().SetCoinRegion(1, 500);
        // Both purses add up to 600, and the old one is then empty, so the 500 cannot be counted
        // twice. Moving the money raises no event.
        Assert.Equal(600, CurrencyManager.GetCoin(1));
        Assert.Equal(0, DataManager.Get().GetCoinRegion(1));
        Assert.Equal(0, heard());
    }

    [Fact]
    public void Spending_reports_what_was_taken_and_a_negative_price_takes_all()
    {
        CurrencyManager.SetGem(50);
        CurrencyManager.CostGem(30);
        Reported("GemChange", ("value_change", 30), ("value_before", 50), ("value_after", 20), ("value_after_s", "20"), ("isCheat", "0"),
            ("cheat_value", "0"));
        // A negative price takes the whole balance. The report gets the ending _Cheat and states
        // the 20 really taken, with the -1 kept in cheat_value.
        CurrencyManager.CostGem(-1);
        Reported("GemChange_Cheat", ("value_change", 20), ("value_after", 0), ("isCheat", "1"), ("cheat_value", "-1"));
        CurrencyManager.MinusBooster(BoostType.Rocket, -1);
        Reported("BoostSpent_Cheat", ("value_change", 3), ("value_after", 0), ("boost_type", "Rocket"));
        CurrencyManager.AddCoin(2, 70);
        // Coins are not stopped at zero: 70 - 100 = -30. This report carries no cheat mark.
        CurrencyManager.CostCoin(2, 100);
        Reported("CoinChange", ("value_after", -30), ("hotel_id", "2"), ("level", "001_001_001"), ("isCheat", null!));
    }

    [Fact]
    public void An_unlimited_booster_runs_on_from_what_is_left()
    {
        Assert.Equal(-1, CurrencyManager.GetBoosterUnlimit(BoostType.SuperStaff));
        CurrencyManager.AddBoostUnlimit(BoostType.SuperStaff, 600);
        game.Wait(500);
        // 100 of the first 600 seconds are left, and the new ones are added to them.
        CurrencyManager.AddBoostUnlimit(BoostType.SuperStaff, 600);
        Assert.Equal(700, CurrencyManager.GetBoosterUnlimit(BoostType.SuperStaff));
        Reported("BoostEarn", ("value_before", 100), ("value_change", 600), ("value_after", 700), ("boost_type", "SuperStaff_Unlimit"));
        // The booster ran out 100 seconds ago. Those must not be taken from the next one, which
        // starts with its full 600.
        game.Wait(800);
        Assert.True(CurrencyManager.GetBoosterUnlimit(BoostType.SuperStaff) < 0);
        CurrencyManager.AddBoostUnlimit(BoostType.SuperStaff, 600);
        Assert.Equal(600, CurrencyManager.GetBoosterUnlimit(BoostType.SuperStaff));

        int reports = game.Reports.Count;
        // Rocket has no unlimited form, so the call leaves no report.
        CurrencyManager.AddBoostUnlimit(BoostType.Rocket, 600);
        Assert.Equal(reports, game.Reports.Count);
    }

    [Fact]
    public void Extending_what_is_unlimited_loses_no_part_of_a_second()
    {
        for (int i = 0; i < 10; i++)
        {
            CurrencyManager.AddBoostUnlimit(BoostType.SuperStaff, 60);
            HeartManager.AddUnlimit(60);
            game.Wait(.9);
        }
        // 600 seconds were added and 10 times 0.9 = 9 have passed. Rounding the rest to whole
        // seconds at each extension would let the sum drift away from 591.
        Assert.Equal((591, 591), (CurrencyManager.GetBoosterUnlimit(BoostType.SuperStaff), HeartManager.GetUnlimitTime()));
    }

    /// <summary>
    /// Five on top of what a new player has: 3 rockets make 8 and 1 decoration card makes 6. NMT
    /// has no count here and stays at 0.
    /// </summary>
    [Theory]
    [InlineData(RewardType.Gem, 5)]
    [InlineData(RewardType.Coin, 5)]
    [InlineData(RewardType.Rocket, 8)]
    [InlineData(RewardType.CardGenie, 5)]
    [InlineData(RewardType.CARD_FASHION, 5)]
    [InlineData(RewardType.CARD_DECO, 6)]
    [InlineData(RewardType.InfiniteLives, 5)]
    [InlineData(RewardType.RUBY, 5)]
    [InlineData(RewardType.MINI_GAME_STONE, 5)]
    [InlineData(RewardType.NMT, 0)]
    public void A_reward_of_five_is_five_more(RewardType type, int owned)
    {
        GameUtils.SaveGameRewardItem(new(type, 5), raiseEvent: true);
        Assert.Equal(owned, CurrencyManager.GetGameRewardQuantity(type, -1));
    }

    [Fact]
    public void Rewards_that_have_no_count_in_the_wallet_reach_their_owners()
    {
        List<GameRewardItem> rewards =
        [
            new(RewardType.TICKET_MINI_GAME, 5), new(RewardType.MINI_GAME_HINT, 2), new(RewardType.Candy, 4),
            new(RewardType.SUPER_MACHINE_UNLIMIT, 60), new(RewardType.HEART_TULIP, 60), new(RewardType.HEART_WT, 90),
        ];
        GameUtils.SaveListGameRewardItem(rewards, raiseEvent: true);
        // Three tickets and three hints were there from the start, so 5 and 2 more make 8 and 5.
        Assert.Equal((8, 5, 4),
            (DataMiniGame.GetTicket(), DataMiniGame.GetMiniGameBoosterQuantity(BoostType.MiniGameHint), DataHalloween.GetNumCandy()));
        Assert.Equal(60, CurrencyManager.GetBoosterUnlimit(BoostType.SuperMachines));
        // Each event has hearts of its own, and the player's ordinary hearts must not become
        // unlimited through them.
        Assert.Equal((60, 90, 0),
            (EventTulip.HeartEventManager.GetUnlimitTime(), EventWT.HeartEventManager.GetUnlimitTime(), HeartManager.GetUnlimitTime()));
    }

    [Fact]
    public void A_days_videos_double_only_so_many_wins()
    {
        game.Rules.limitAdsDoubleCoin = 2;
        // The same pattern twice: after two videos the third is refused, and the next day the
        // count begins again.
        foreach (var expected in new[] { new[] { true, true, false }, [true, true, false] })
        {
            // The expected values only set the number of calls. ToArray makes the calls happen
            // now, in order.
            Assert.Equal(expected, expected.Select(_ => Watch()).ToArray());
            game.Now = game.Now.AddDays(1);
        }

        static bool Watch()
        {
            if (!WatchAdsManager.CanWatchAdsDoubleCoin()) return false;
            WatchAdsManager.CountWatchAdsDoubleCoin();
            return true;
        }
    }

    [Fact]
    public void Coins_go_to_the_newest_hotel_unless_one_is_named()
    {
        game.Unlock(2);
        var heard = game.Count<CoinChangeEvent>();
        // The coins without a hotel go to hotel 2, the newest one unlocked, while a named hotel
        // gets its coins even though it was not unlocked here.
        GameUtils.SaveListGameRewardItem([new(RewardType.Coin, 100), new(RewardType.Coin, 7, _hotelId: 3)], raiseEvent: false);
        Assert.Equal((0, 100, 7), (CurrencyManager.GetCoin(1), CurrencyManager.GetCoin(2), CurrencyManager.GetCoin(3)));
        Assert.Equal(0, heard());
        Assert.Equal("coin2", new GameRewardItem(RewardType.Coin, 1).GetIconName());
        // Hotel 2 has 100 coins and hotel 3 only 7, so 2 is the one that can pay 50.
        Assert.Equal(2, CurrencyManager.GetEnoughCoinHotelId(50));
    }

    [Fact]
    public void A_mail_sets_balances_but_says_nothing_with_a_negative_number()
    {
        // These numbers replace the balance instead of adding to it: zero empties the three
        // genies, while -1 leaves the three rockets as they were. The four for CardGenie are not
        // taken over.
        GameUtils.SaveForceListGameRewardData([new(RewardType.Gem, 9), new(RewardType.Genie, 0), new(RewardType.Rocket, -1),
            new(RewardType.CardGenie, 4)]);
        Assert.Equal(9, CurrencyManager.GetGem());
        Assert.Equal((0, 3, 0), (CurrencyManager.GetBoosterQuantity(BoostType.Genie), CurrencyManager.GetBoosterQuantity(BoostType.Rocket),
            CurrencyManager.GetBoosterQuantity(BoostType.CardGenie)));
    }
}
