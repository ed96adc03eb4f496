/*
 * Checks rules that answer questions about the player's progress, purse and tables, along with the
 * parsing of numbers, versions and names. A test first writes state through EconomyGame,
 * DataManager or a manager, then asks static methods that read that same state, so each test has a
 * game of its own. Many asserts compare tuples; their parts are evaluated from left to right,
 * which counts where a call changes what the next one sees.
 */
namespace Lobbyhop.Tests;

public sealed class GameRulesTests : IDisposable
{
    readonly EconomyGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1, 1, 0, true, false, true)]
    [InlineData(3, 5, 4, true, false, true)]
    [InlineData(3, 5, 3, false, false, true)]
    [InlineData(3, 5, 5, true, true, true)]
    public void A_feature_opens_when_its_level_is_reached(int hotel, int level, int completed, bool open, bool afterIt, bool before)
    {
        var rule = new UnlockData(1, hotel, level);
        if (hotel != 1)
        {
            // Outside hotel 1 the level is not enough: the feature stays closed until the hotel
            // itself is unlocked. After that, level 5 counts as reached with 4 completed, the
            // plain rule opens at 4, and the CompleteLevel one waits for 5. V2 is already true at
            // 3.
            game.Hotel(hotel).Level = completed;
            Assert.False(GameUtils.IsFeatureUnlocked(rule));
            game.Unlock(hotel, completed);
        }
        Assert.Equal((open, afterIt, before),
            (GameUtils.IsFeatureUnlocked(rule), GameUtils.IsFeatureUnlockedCompleteLevel(rule), GameUtils.IsFeatureUnlockedV2(rule)));
    }

    [Fact]
    public void The_first_visit_to_the_map_counts_once_until_it_is_set_again()
    {
        // Asking uses up the answer: the first call gives true and the second, in the same tuple,
        // false.
        Assert.Equal((true, false), (GameUtils.FirstTimeGoMap(), GameUtils.FirstTimeGoMap()));
        GameUtils.SetFirstTimeGoMap();
        Assert.True(GameUtils.FirstTimeGoMap());
    }

    /// <summary>
    /// Commas between thousands and outer spaces are accepted, and brackets mean a negative number.
    /// A text that fails leaves 0 in number, which is why "0" is written.
    /// </summary>
    [Theory]
    [InlineData(" 1,234.5 ", true, "1234.5")]
    [InlineData("(2.5)", true, "-2.5")]
    [InlineData("two", false, "0")]
    [InlineData(null, false, "0")]
    public void Numbers_are_read_and_written_with_a_point(string? text, bool isNumber, string written)
    {
        Assert.Equal(isNumber, FloatUtils.TryParseExact(text, out float number));
        Assert.Equal(written, FloatUtils.GetExactFormat(number));
    }

    [Fact]
    public void A_button_may_come_before_its_feature()
    {
        // The button has its own hotel and level, so it shows at level 1 while the feature waits
        // for level 9. A level_btn of -1 turns it off, and a missing rule has no button.
        var rule = new UnlockData(1, 1, 9) { hotel_btn = 1, level_btn = 1 };
        Assert.Equal((true, false), (GameUtils.IsFeatureActiveBtn(rule), GameUtils.IsFeatureUnlocked(rule)));
        rule.level_btn = -1;
        Assert.False(GameUtils.IsFeatureActiveBtn(rule));
        Assert.False(GameUtils.IsFeatureActiveBtn(null));
    }

    /// <summary>
    /// A missing part ranks below a zero, so 1.2 is older than 1.2.0, and 10 is more than 9 because
    /// parts are compared as numbers. A text that is no version asks for no update and logs one
    /// error.
    /// </summary>
    [Theory]
    [InlineData("1.2", "1.2.0", true)]
    [InlineData("1.2.0", "1.2", false)]
    [InlineData("1.2.3", "1.2.3", false)]
    [InlineData("1.10.0", "1.9.9", false)]
    [InlineData("1.9", "1.10", true)]
    [InlineData("1.9", "soon", false)]
    public void Versions_compare_number_by_number(string old, string next, bool update)
    {
        Assert.Equal(update, GameUtils.IsNeedUpdateVersion(old, next));
        Assert.Equal(next == "soon" ? ["'soon' is no version."] : [], LoggedErrors.Take());
    }

    /// <summary>
    /// The two methods do not cover the same characters: the underscore is special, yet RemoveEmoji
    /// keeps it. From the keycap it takes U+20E3 and leaves the digit and U+FE0F.
    /// </summary>
    [Theory]
    [InlineData("", false, "")]
    [InlineData("Анна 2", false, "Анна 2")]
    [InlineData("a_b", true, "a_b")]
    [InlineData("hi 😀", true, "hi ")]
    [InlineData("1\uFE0F\u20E3", true, "1\uFE0F")]
    public void Names_are_letters_digits_and_spaces(string text, bool special, string plain) =>
        Assert.Equal((special, plain), (GameUtils.HasSpecialChars(text), GameUtils.RemoveEmoji(text)));

    [Fact]
    public void Hotels_follow_each_other_as_in_the_table()
    {
        game.Unlock(2, level: 40);
        // The row of hotels does not wrap round: before hotel 1 comes 1 itself, and after 3 comes
        // 3. The unknown hotel 99 has 40 levels and the order -1.
        Assert.Equal((2, 3, 1, 3, 40, -1), (GameUtils.GetNewestHotelId(), HotelDataManager.FindNextMapData(2)!.hotel_id,
            HotelDataManager.FindPrevMapData(1)!.hotel_id, HotelDataManager.FindNextMapData(3)!.hotel_id,
            HotelDataManager.GetTotalLevel(99), HotelDataManager.GetHotelOrder(99)));
        Assert.True(HotelDataManager.IsUnLock(1) && HotelDataManager.IsPrevNewHotel(2));
        Assert.True(HotelDataManager.IsCompleteAllLevel(HotelDataManager.GetMapDataById(2)));
        Assert.Equal(40, GameUtils.GetTotalStars());
    }

    /// <summary>
    /// The rows imply that the game's time is 12:00: 13:30 is 90 minutes away, and 11:00 is already
    /// past and gives 0. The text differs between coins that are ready and coins still to come. An
    /// unreadable time sends nothing, so every part falls back to null or no text.
    /// </summary>
    [Theory]
    [InlineData("", " ", 0, "notification_claim_coin_content", "layout_noti_hotel_claim")]
    [InlineData("2026/02/07 11:00:00", "_wide", 0, "notification_claim_coin_content", "layout_noti_hotel_claim_wide")]
    [InlineData("2026/02/07 13:30:00", "", 90, "notification_claim_coin", "layout_noti_hotel_claim")]
    [InlineData("soon", "_wide", null, "", "")]
    public void The_newest_hotels_coins_can_be_announced(string readyAt, string template, int? minutes, string content, string layout)
    {
        game.Unlock(2);
        game.Hotel(2).TimeReward = readyAt;
        game.Rules.localPushTemplate = template;
        HotelDataManager.CheckNotificationClaimCoin();
        // Hotel 2's notification is looked up under 2000; if none is waiting, sent is null and so
        // are the minutes.
        var sent = game.Notifications.Waiting.GetValueOrDefault(2000);
        Assert.Equal((minutes, content, layout), ((sent?.At - game.Now)?.TotalMinutes, sent?.Text ?? "", sent?.Layout ?? ""));
    }

    /// <summary>
    /// An empty list counts like a missing one, so only a list with a row in it replaces that part
    /// of the shop.
    /// </summary>
    [Theory]
    [InlineData("{}", false, false)]
    [InlineData("""{"list_iap_item":[],"list_bundle_item":[{"id":3}]}""", false, true)]
    [InlineData("""{"list_iap_item":[{"id":3}]}""", true, false)]
    public void A_server_popup_says_which_rows_of_the_shop_it_replaces(string conditions, bool packs, bool bundles)
    {
        var parameters = JsonUtils.DeserializeObject<EventPopupDataParams>(conditions)!;
        Assert.Equal((packs, bundles), (parameters.HasListIAPItem(), parameters.HasListBundleItem()));
    }

    [Fact]
    public void A_level_can_count_keys_and_keys_in_matching_rooms()
    {
        GamePlay.LevelData keys = new() { keys = 12 }, matches = new() { match_keys = 3 };
        Assert.Equal((true, false), (GamePlay.APIManager.IsLevelKey(keys), GamePlay.APIManager.IsLevelMatchKey(keys)));
        Assert.Equal((false, true), (GamePlay.APIManager.IsLevelKey(matches), GamePlay.APIManager.IsLevelMatchKey(matches)));
    }

    [Fact]
    public void Cards_turn_into_boosters_by_the_ten()
    {
        // Nine of each make 18 cards, but the kinds are counted apart; only the tenth CardRocket
        // gives something to convert.
        foreach (var card in new[] { BoostType.CardGenie, BoostType.CardRocket }) CurrencyManager.AddBooster(card, 9);
        Assert.False(GameUtils.HasBoostToConvert());
        CurrencyManager.AddBooster(BoostType.CardRocket, 1);
        Assert.True(GameUtils.HasBoostToConvert());
    }

    [Fact]
    public void A_booster_is_known_when_its_level_is_reached_in_an_unlocked_hotel()
    {
        game.Hotel(1).Level = 5;
        // Level 5 alone is not enough while hotel 1 is locked. Once it is unlocked the rocket is
        // known, but the genie is not yet.
        Assert.False(BoostManager.IsUnLock(BoostType.Rocket));
        HotelDataManager.SetUnlockHotel1();
        Assert.True(BoostManager.IsUnLock(BoostType.Rocket));
        Assert.True(GameUtils.IsUnLockRewardItem(RewardType.Rocket));
        Assert.False(BoostManager.IsUnLock(BoostType.Genie));
    }

    [Fact]
    public void A_mail_sets_the_progress_in_hotels()
    {
        CurrencyManager.AddCoin(2, 70);
        DataManager.Get().download.SetInt("bundle_hot2", 1);
        // The counter has to be set up before the call; changed() reads it afterwards and finds
        // one event for the whole mail, not one for each hotel.
        var changed = game.Count<OnMapChangeEvent>();
        // A value of -1 leaves what is stored: hotel 2 keeps its 70 coins while its level becomes
        // 40, which also marks it as completed. Hotel 9 does not become the newest hotel, although
        // the mail unlocks it.
        GameUtils.SaveForceHotelData([
            new() { id = 2, unlock_state = 1, coin = -1, level = 40 },
            new() { id = 3, unlock_state = 1, coin = 5, level = -1 },
            new() { id = 9, unlock_state = 1, coin = 0, level = 50 },
        ]);
        Assert.Equal((1, 70, 40), (game.Hotel(2).UnLock, game.Hotel(2).Coins, game.Hotel(2).Level));
        Assert.Equal((1, 1, 0),
            (game.Hotel(2).GetInt("reward_unlock"), game.Hotel(2).GetInt("sh_completed"), game.Hotel(3).GetInt("sh_completed")));
        Assert.Equal((3, 2), (GameUtils.GetNewestHotelId(), GamePlay.GamePlayManager.currentHotel));
        Assert.Equal(1, changed());
        Assert.True(GameEventManager.Instance.chooseServerData);
    }
}
