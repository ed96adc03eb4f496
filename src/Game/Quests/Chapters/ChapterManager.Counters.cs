/*
 * Turns reports from the game into scores of chapter quests. Counting selects the quests by kind,
 * by an optional filter and by CheckAddScore. The selection then goes to Add, which raises the
 * score by an amount, or to Set, which replaces it with a value such as a level or a day. The
 * selections are lazy, so the checks run for each quest just as the loop reaches it.
 */
using GamePlay;
using static CountType;

// What the rest of the game reports. Each count reaches the matching quests of every chapter.
public static partial class ChapterManager
{
    /// <summary>A normal level was won.</summary>
    /// <param name="numHeart">The level's smiles.</param>
    public static void GameWinEvent(int level, int hotelId, int numCoin, int numLike, int numHeart)
    {
        // A win of level 12 in hotel 3 sets that hotel's level quests to 12 and adds 1 to the win
        // and streak quests. The likes, smiles and coins go to the general quests and to those of
        // hotel 3.
        CountGpCompleteLevelInHotel(level, hotelId);
        CountGpLevelWins(hotelId);
        CountGpCompleteLevelStreak();
        CountGpEarnLike(numLike, hotelId);
        CountGpEarnHeart(numHeart, hotelId);
        CountGpEarnCoin(numCoin, hotelId);
    }

    /// <summary>A level was lost or left: streaks start again.</summary>
    public static void GameLoseEvent() => Set(Counting(gp_complete_level_streak), 0);

    /// <summary>
    /// The score is the level number, not a number of wins, so it is set and not added.
    /// </summary>
    static void CountGpCompleteLevelInHotel(int level, int hotelId) => Set(Counting(gp_complete_level_in_hotel, In(hotelId)), level);
    /// <summary>
    /// Here a quest's hotel of 0 matches every hotel. A win in hotel 2 counts for quests with hotel
    /// 0 or 2, but not for one with hotel 3.
    /// </summary>
    static void CountGpLevelWins(int hotelId) => Add(Counting(gp_count_level_wins, c => c.hotel == 0 || c.hotel == hotelId));
    static void CountGpCompleteLevelStreak() => Add(Counting(gp_complete_level_streak));
    /// <summary>
    /// The general kind takes likes from any hotel, the other kind just those of its own; hearts
    /// and coins are split in the same way.
    /// </summary>
    static void CountGpEarnLike(int numLike, int hotelId) => Add(Counting(gp_earn_like, gp_earn_like_in_hotel, In(hotelId)), numLike);
    static void CountGpEarnHeart(int numHeart, int hotelId) => Add(Counting(gp_earn_heart, gp_earn_heart_in_hotel, In(hotelId)), numHeart);
    static void CountGpEarnCoin(int numCoin, int hotelId) => Add(Counting(gp_earn_coin, gp_earn_coin_in_hotel, In(hotelId)), numCoin);

    /// <param name="level">The item's level after the upgrade; the score is the number of upgrades.</param>
    public static void CountGpUpgradeItem(int itemId, int hotelId, int level) =>
        Set(Counting(gp_upgrade_item, c => c.item_id == itemId && c.hotel == hotelId), level - 1);

    public static void CountGpCleanRoom(int hotelId)
    {
        // A room cleaned in any other mode changes no score.
        if (GamePlayManager.currentMode == LevelModeType.Normal) Add(Counting(gp_clean_room, gp_clean_room_in_hotel, In(hotelId)));
    }

    public static void CountGpServeFoodInHotel(IReadOnlyDictionary<string, int> dicFoodServe)
    {
        // Each quest names its own foods, so the amount is summed per quest. For a quest on foods
        // A and B, a dictionary with A at 3 and C at 5 gives 3, since a missing food adds 0.
        foreach (var quest in Counting(gp_serve_food_in_hotel, In(GamePlayManager.currentHotel)))
            Add([quest], quest.config_count.GetFoodNames().Sum(dicFoodServe.GetValueOrDefault));
    }

    public static void CountBoostUseNormal(string boostType) =>
        Add(Counting(boost_use_any, boost_use_specific, c => c.boost_type == boostType));

    public static void CountBoostBuyNormal(string boostType, int buyCount) =>
        Add(Counting(boost_buy_any, boost_buy_specific, c => c.boost_type == boostType), buyCount);

    /// <param name="boostType">The name of the card.</param>
    public static void CountBackPackConvertBoost(string boostType, int numBoostConvert) =>
        Add(Counting(backpack_convert_boost_any, backpack_convert_boost_specific, c => c.boost_type == boostType), numBoostConvert);

    public static void CountWatchAds(WatchAdsPlace place)
    {
        // One ad can advance two kinds: a double_reward ad counts here and again below.
        Add(Counting(watch_ad));
        if (place == WatchAdsPlace.double_reward) Add(Counting(watch_ad_double));
        if (place == WatchAdsPlace.lucky_box) Add(Counting(watch_ad_luckybox));
    }

    public static void CountGemEarn(int numGem) => Add(Counting(gem_earn), numGem);
    public static void CountGemSpend(int numGem) => Add(Counting(gem_spend), numGem);

    public static void CountChatSendMsg() => Add(Counting(chat_send_msg));
    public static void CountChatSendHeart() => Add(Counting(chat_send_heart));
    public static void CountChatAskHeart() => Add(Counting(chat_ask_heart));

    /// <summary>
    /// The level reached replaces the score, so reporting level 5 twice leaves 5 and not 10.
    /// </summary>
    public static void CountEventCompleteLevel(EventTypeIngame eventType, int levelGoal) => Set(EventQuests(eventType), levelGoal);

    /// <summary>A lost level has sent the player back in the event.</summary>
    public static void ResetScoreOnLoseEvent(EventTypeIngame eventType, int levelReset) => Set(EventQuests(eventType), levelReset);

    /// <summary>
    /// With chapter 4 current, event scores in chapters 4 and later go to 0, while those of earlier
    /// chapters stay as they are.
    /// </summary>
    public static void ResetScoreOnEventEnd(EventTypeIngame eventType) =>
        Set(EventQuests(eventType).Where(quest => quest.chapter_id >= GetCurrentChapterId()), 0);

    /// <param name="level">The number of steps that the achievement has claimed now.</param>
    public static void CountAchievementComplete(int level) => Add(Counting(achievement_complete, c => c.level == level));

    public static void CountDailyQuestCompleteQuest() => Add(Counting(daily_quest_complete_quest));
    /// <summary>
    /// The day is the score itself, whereas the multi-day quests below gain 1 with each report.
    /// </summary>
    public static void CountDailyBonusClaimReward(int dayClaim) => Set(Counting(daily_bonus_claim_reward), dayClaim);
    public static void CountDailyBonusClaimRewardMultiDays() => Add(Counting(daily_bonus_claim_reward_multidays));

    public static void CountDecorateBuyItem(int itemId) =>
        Add(Counting(decorate_buy_item_any, decorate_buy_item_specific, c => c.item_id == itemId));

    public static void CountFashionOwnStyleMale(int fashionId) => Add(Counting(fashion_own_style_male, c => c.fashion_id == fashionId));
    public static void CountFashionOwnStyleFemale(int fashionId) =>
        Add(Counting(fashion_own_style_female, c => c.fashion_id == fashionId));

    public static void CountMinigamePlay(int minigameId) =>
        Add(Counting(minigame_play_any, minigame_play_specific, c => c.game_id == minigameId));

    /// <summary>
    /// Scores of separate plays add up, so 600 and then 400 make 1000.
    /// </summary>
    public static void CountMinigamePlayReachScore(int score, int minigameId) =>
        Add(Counting(minigame_reach_score, minigame_reach_score_specific, c => c.game_id == minigameId), score);

    public static void CountMinigameBuyItemShop(int buyCount) => Add(Counting(minigame_buy_item_shop), buyCount);
    public static void CountBoostUseMinigame() => Add(Counting(minigame_use_boost));
    public static void CountMinigameReachBestScoreMulti() => Add(Counting(minigame_reach_best_score_multi));

    /// <summary>
    /// Counts and resets share this selection, so a claimed quest is left out of both.
    /// </summary>
    static IEnumerable<QuestItem> EventQuests(EventTypeIngame eventType) => Counting(event_complete_level, c => c.event_type == eventType);

    /// <summary>The quests of that kind that take counts now.</summary>
    static IEnumerable<QuestItem> Counting(CountType kind, Predicate<ConfigCount>? filter = null) => Table.Quests.Where(quest =>
        quest.config_count.count_type == kind && (filter == null || filter(quest.config_count)) && CheckAddScore(quest));

    /// <summary>For a count that has a general kind and one with a filter.</summary>
    static IEnumerable<QuestItem> Counting(CountType general, CountType specific, Predicate<ConfigCount> filter) =>
        Counting(general).Concat(Counting(specific, filter));

    /// <summary>
    /// Compares exactly: unlike in CountGpLevelWins, a hotel of 0 does not stand for all hotels
    /// here.
    /// </summary>
    static Predicate<ConfigCount> In(int hotelId) => count => count.hotel == hotelId;

    static void Add(IEnumerable<QuestItem> quests, int amount = 1)
    {
        // Unlike Set, this also takes quests that already wait to be claimed; ChapterItem caps the
        // score that it shows at the goal.
        foreach (var quest in quests) Saved.AddScoreForQuest(quest.quest_id, amount, forceUpdate: false);
    }

    /// <summary>A quest that waits to be claimed stays reached, also when an event or a week begins again.</summary>
    static void Set(IEnumerable<QuestItem> quests, int score)
    {
        // With a goal of 5, a lost level leaves a streak of 5 alone but puts a streak of 4 back to
        // 0. The test comes before the write, so the score that first reaches the goal is still
        // saved.
        foreach (var quest in quests.Where(quest => !CheckQuestIdCanClaim(quest.quest_id)))
            Saved.AddScoreForQuest(quest.quest_id, score, forceUpdate: true);
    }
}
