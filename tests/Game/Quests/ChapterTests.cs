/*
 * Checks how chapter quests count, reset, pay out and send the player to the place where they can
 * be done. Most tests first replace the chapter table through Use, then call the counting methods
 * of ChapterManager and compare Scores, which lists the quests in table order. The last two tests
 * run the go actions instead and look at the popups that result. The table and the manager are
 * static, so Use has to come before the first count of a test.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using static CountType;

namespace Lobbyhop.Tests;

public sealed class ChapterTests : IDisposable
{
    readonly WholeGame game = new(new() { Won = 2 });

    public ChapterTests() => game.ClearMap();

    public void Dispose() => game.Dispose();

    static int[] Scores => [.. TableManager.Instance.tableChapter.Quests.Select(ChapterManager.GetScore)];
    /// <summary>
    /// Chapters are numbered from 1 here, as in chapter_id, but quests from 0: Quest(2, 0) is the
    /// first quest of the second chapter.
    /// </summary>
    static QuestItem Quest(int chapter, int index) => ChapterManager.Chapters[chapter - 1].list_quest[index];

    /// <summary>Replaces the table, a chapter for each list.</summary>
    static void Use(params ConfigCount[][] chapters) => TableManager.Instance.tableChapter.configs = [.. chapters.Select(Chapter)];

    /// <summary>
    /// Quest ids must differ across chapters: the second chapter starts at 9000 + 100 = 9100. A
    /// quest pays 1 gem and a chapter 100, so a sum of gems shows how many of each were paid.
    /// </summary>
    static ChapterData Chapter(ConfigCount[] counts, int index) => new()
    {
        chapter_id = index + 1,
        reward_chapter = [new(RewardType.Gem, 100)],
        list_quest = [.. counts.Select((count, q) => new QuestItem
        {
            quest_id = 9000 + index * 100 + q,
            chapter_id = index + 1,
            config_count = count,
            reward_quest = [new(RewardType.Gem, 1)],
        })],
    };

    /// <summary>
    /// The default goal of 1000 is out of reach of what the tests count, so such a quest stays
    /// unfinished and keeps its raw score. Hotel 0 sets no filter.
    /// </summary>
    static ConfigCount Of(CountType kind, int goal = 1000, int hotel = 0) => new() { count_type = kind, goal = goal, hotel = hotel };
    static void Win() => ChapterManager.GameWinEvent(level: 7, hotelId: 1, numCoin: 300, numLike: 20, numHeart: 5);

    [Fact]
    public void A_count_reaches_the_quests_whose_kind_and_filter_match()
    {
        (ConfigCount Count, int Score)[] cases =
        [
            (Of(gp_count_level_wins), 2), (Of(gp_count_level_wins, hotel: 2), 0),
            (Of(gp_complete_level_in_hotel, hotel: 1), 7), (Of(gp_complete_level_in_hotel, hotel: 2), 0),
            (Of(gp_earn_coin), 600), (Of(gp_earn_coin_in_hotel, hotel: 2), 0),
            (Of(gp_earn_like_in_hotel, hotel: 1), 40), (Of(gp_earn_heart), 10),
            (Of(gp_clean_room), 1),
            (new() { count_type = gp_serve_food_in_hotel, hotel = 1, food_name_0 = "juice", food_name_2 = "soup" }, 5),
            (Of(boost_use_any), 1), (new() { count_type = boost_use_specific, boost_type = "Genie" }, 0),
            (Of(watch_ad), 2), (Of(watch_ad_double), 1), (Of(watch_ad_luckybox), 0),
        ];
        Use([.. cases.Select(c => c.Count)]);

        // Two wins double the sums, such as 2 x 300 = 600 coins and 2 x 20 = 40 likes. The level
        // quest takes the level itself and stays at 7, not 14.
        Win();
        Win();
        ChapterManager.CountGpCleanRoom(1);
        APIManager.SetModeGameplay(LevelModeType.Endless);
        // A room cleaned in endless mode does not count, so the score stays 1.
        ChapterManager.CountGpCleanRoom(1);
        // The quest names juice and soup, which give 3 + 2 = 5; the sandwiches are left out.
        ChapterManager.CountGpServeFoodInHotel(new Dictionary<string, int> { ["juice"] = 3, ["soup"] = 2, ["sandwich"] = 9 });
        // The two calls take twelve boosters but make one use for the quest of any boost, so the
        // number taken is not what is scored. Neither call feeds the quest for Genie.
        CurrencyManager.MinusBooster(BoostType.Rocket, 2);
        CurrencyManager.MinusBooster(BoostType.CardGenie, 10);
        ChapterManager.CountWatchAds(WatchAdsPlace.normal);
        ChapterManager.CountWatchAds(WatchAdsPlace.double_reward);

        Assert.Equal(cases.Select(c => c.Score), Scores);
    }

    [Fact]
    public void Later_chapters_count_ahead_unless_marked_and_pay_once_when_they_are_current()
    {
        Use([Of(gp_count_level_wins, 1)],
            [Of(gp_count_level_wins, 1), new() { count_type = gp_count_level_wins, goal = 1, add_when_open = 1 }]);
        var (first, second) = (ChapterManager.Chapters[0], ChapterManager.Chapters[1]);
        int gems = CurrencyManager.GetGem();
        Assert.False(ChapterManager.IsChapterUnlocked() || ChapterManager.HasUnclaimedQuest());

        // One win finishes the first quest of both chapters. The quest marked add_when_open stays
        // at 0, as its chapter is not yet current.
        Win();
        Assert.Equal([1, 1, 0], Scores);
        // The quest of chapter 2 is finished but its chapter is not current, and chapter 1 cannot
        // be claimed before its quest is.
        Assert.False(ChapterManager.ClaimQuest(Quest(2, 0)) || ChapterManager.ClaimChapter(first));
        // The claims change the state, so their order matters: quest first, then chapter, with
        // something still to claim in between.
        Assert.True(ChapterManager.ClaimQuest(Quest(1, 0)) && ChapterManager.HasUnclaimedQuest() && ChapterManager.ClaimChapter(first));
        Assert.False(ChapterManager.ClaimQuest(Quest(1, 0)) || ChapterManager.ClaimChapter(first));

        Win();
        Assert.Equal([1, 2, 1], Scores);
        Assert.True(second.list_quest.TrueForAll(ChapterManager.ClaimQuest) && ChapterManager.ClaimChapter(second));
        Assert.Equal((2, false), (ChapterManager.GetCurrentChapterId(), ChapterManager.HasUnclaimedQuest()));
        // Three quests at 1 gem and two chapters at 100 make 203; a reward paid twice would show
        // here.
        Assert.Equal(gems + 203, CurrencyManager.GetGem());
    }

    [Fact]
    public void Losses_and_ended_events_lower_only_unfinished_quests()
    {
        static ConfigCount Event(EventTypeIngame type, int goal) =>
            new() { count_type = event_complete_level, event_type = type, goal = goal };
        Use([Of(gp_complete_level_streak, 1), Of(gp_complete_level_streak, 2),
            Event(EventTypeIngame.tulip, 7), Event(EventTypeIngame.tulip, 9), Event(EventTypeIngame.world_tour, 9)]);
        Win();
        ChapterManager.CountEventCompleteLevel(EventTypeIngame.tulip, 7);
        ChapterManager.CountEventCompleteLevel(EventTypeIngame.world_tour, 3);

        // One win brought both streak quests to 1. The loss leaves the one with goal 1 alone and
        // puts the one with goal 2 back to 0.
        ChapterManager.GameLoseEvent();
        // Of the two tulip quests at 7, the one with goal 7 is finished and stays, while the one
        // with goal 9 falls to 5 and, when the event ends, to 0. The world tour keeps its 3
        // throughout.
        ChapterManager.ResetScoreOnLoseEvent(EventTypeIngame.tulip, 5);
        Assert.Equal([1, 0, 7, 5, 3], Scores);
        ChapterManager.ResetScoreOnEventEnd(EventTypeIngame.tulip);
        Assert.Equal([1, 0, 7, 0, 3], Scores);
    }

    [Fact]
    public void A_reached_quest_stays_so_when_its_week_or_event_begins_again()
    {
        static ConfigCount Tour(int goal) =>
            new() { count_type = event_complete_level, event_type = EventTypeIngame.world_tour, goal = goal };
        Use([Of(daily_bonus_claim_reward, 2), Of(daily_bonus_claim_reward, 9), Tour(3), Tour(6)]);
        ChapterManager.CountDailyBonusClaimReward(7);
        ChapterManager.CountEventCompleteLevel(EventTypeIngame.world_tour, 3);

        ChapterManager.ResetScoreOnEventEnd(EventTypeIngame.world_tour);
        // Day 1 after day 7 means a new week. The unfinished quest takes the new number, 1 rather
        // than 7 + 1, while the one with goal 2 keeps its 7.
        ChapterManager.CountDailyBonusClaimReward(1);
        ChapterManager.CountEventCompleteLevel(EventTypeIngame.world_tour, 1);

        Assert.Equal([7, 1, 3, 1], Scores);
    }

    [Fact]
    public void The_catch_up_reads_what_other_features_have_saved()
    {
        Use([Of(gp_complete_level_in_hotel, hotel: 1), new() { count_type = gp_upgrade_item, hotel = 1, item_id = 3 },
            new() { count_type = achievement_complete, level = 2 },
            new() { count_type = fashion_own_style_male, fashion_id = 1, goal = 1 },
            new() { count_type = fashion_own_style_male, fashion_id = 3, goal = 1 }, Of(gp_earn_coin)]);
        var data = DataManager.Get();
        data.GetDataUpgrade(1).SaveModel(new() { id = 3, level = 3 });
        data.achievement.SetClaimStep(AchievementManager.IdAds, 3);
        data.achievement.SetClaimStep(AchievementManager.IdCoins, 1);

        // Scores come from the save, not from events: hotel 1 has 2 levels won, and item 3 at
        // level 3 scores 2. One achievement has at least 2 claimed steps, since ads have 3 and
        // coins 1. Style 1 is owned without the test adding it, style 3 is not, and coins earned
        // earlier are not made up for.
        ChapterManager.AddScoreForOldUser();

        Assert.Equal([2, 2, 1, 1, 0, 0], Scores);
    }

    [Fact]
    public void A_go_that_cannot_arrive_says_why()
    {
        (GoActionChapter Action, string Key, string Value, string Says)[] cases =
        [
            (GoActionChapter.play_popup, "hotel_id", "2", "Unlock Pinewood Lodge"),
            (GoActionChapter.upgrade_popup, "hotel_id", "1", "Coral Bay level 3"),
            (GoActionChapter.watch_ads_popup, "", "", "Coral Bay level 11"),
            (GoActionChapter.minigame_shop_popup, "", "", "Pinewood Lodge level 5"),
            (GoActionChapter.event_popup, "event_type", "3", "Coral Bay level 15"),
        ];
        foreach (var (action, key, value, says) in cases)
        {
            // The action is built from the quest's key and value and then run at once. Each target
            // is still locked with 2 levels won, so a message box names the hotel or level that is
            // missing.
            ButtonGoQuest.GetActionByType(action, [new() { key = key, value = value }])!();
            Assert.Contains(game.WaitFor<MsgBoxController>().Node.GetAllBelow<Label>(), label => label.Text.Contains(says));
            // Closes the box, so that the next round cannot find this one and read its text.
            game.ClearMap();
        }
    }

    [Fact]
    public void A_go_to_a_hotel_that_is_not_here_fetches_it_in_place_of_the_chapter()
    {
        // The hotel is unlocked in the save but its bundle is not downloaded, so the action has to
        // fetch it first. At the end a single popup is left, which shows that the chapter popup
        // was closed.
        DataManager.Get().GetDataHotel(2).UnLock = 1;
        game.Open("UIChapter");

        ButtonGoQuest.GetActionByType(GoActionChapter.play_popup, [new() { key = "hotel_id", value = "2" }])!();

        game.WaitUntil(() => BundleGamePlayManager.IsDownloaded(2));
        Assert.IsType<NaviController>(Assert.Single(game.Popups));
    }
}
