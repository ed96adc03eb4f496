/*
 * Checks daily quests, chapter quests and achievements against the hotels, outfits, events and
 * mini-games they refer to. Check reads the hotel sheets first, because the later steps look up
 * items and foods in them. The two Fault methods take one quest or one achievement and return the
 * first thing wrong as part of a sentence, or null; their callers put the id before it and the
 * full stop after it. GoFault, ItemFault, FoodFault and OutfitFault answer in the same form, so
 * their results can be passed straight on.
 */
using Lobbyhop.Pack.Checks.Hotels;
using static CountType;

namespace Lobbyhop.Pack.Checks;

/// <summary>No quest or achievement asks for something that the game does not have.</summary>
sealed class QuestRules : TableRules
{
    const string Chapters = "table_chapter", Achievements = "table_achievement", Daily = "table_daily_quest";
    /// <summary>
    /// The most goals an achievement may have.
    /// </summary>
    const int StarsInCell = 5;

    /// <summary>
    /// By hotel number, and only for hotels on the map. A hotel may be missing here, so look it up
    /// with TryGetValue.
    /// </summary>
    Dictionary<int, HotelSheet> sheets = [];

    protected override void Check()
    {
        sheets = HotelSheet.All(Workshop).Where(hotel => Hotels.Contains(hotel.Number)).ToDictionary(hotel => hotel.Number);
        CheckDailyQuests();
        CheckChapters();
        var achievements = Tables.tableAchievement.configs;
        AllDiffer(Achievements, "", achievements, a => a.id);
        // Texts and the picture are looked at only when Fault finds nothing, so one row gives at
        // most one problem.
        Each(Achievements, "", achievements, row => Fault(row) is { } fault ? $"Achievement {row.id}: {fault}."
            : NoText(row.TitleTerm) ?? NoText(row.ContentTerm) ?? NoPicture(AchievementManager.GetIconName(row)));
        // Served food reaches the chapters and the tournament by way of this achievement.
        foreach (int hotel in Hotels.Where(CountsFoodIn))
            Require(Achievements, achievements.Exists(a => a.type == AchievementType.CountFood && a.hotelId == hotel),
                $"A quest counts food in hotel {hotel}, which has no CountFood achievement.");
    }

    bool CountsFoodIn(int hotel) =>
        Tables.tableChapter.Quests.Any(q => q.config_count.count_type == gp_serve_food_in_hotel && q.config_count.hotel == hotel);

    void CheckDailyQuests()
    {
        var table = Tables.tableDailyQuest;
        // The ids must be 1 to 8, each once, in any order.
        Numbered(Daily, "taskDatas", table.taskDatas, 8, q => q.id);
        Each(Daily, "taskDatas", table.taskDatas, q => q.goal > 0 ? null : $"Quest {q.id} has no goal.");
        Require(Daily, table.complete.id == DailyQuestManager.IdQuestFinal, $"The id is not {DailyQuestManager.IdQuestFinal}.", "complete");
        // Eight would be too many, as the final quest may only ask for fewer than there are.
        Require(Daily, table.complete.goal is > 0 and < 8, $"It asks for {table.complete.goal} quests; possible are 1 to 7.", "complete");
    }

    void CheckChapters()
    {
        var chapters = Tables.tableChapter.configs;
        // Shared by all chapters, so a quest_id must be unique in the whole table and not just in
        // its chapter.
        var ids = new HashSet<int>();
        foreach (var (index, chapter) in chapters.Index())
        {
            Require(Chapters, chapter.chapter_id == index + 1,
                $"Chapter {chapter.chapter_id} stands in the place of chapter {index + 1}.", $"[{index}]");
            // Add comes first and records the id whatever else is wrong, so a later quest with the
            // same id is still found.
            Each(Chapters, $"[{index}].list_quest", chapter.list_quest, quest =>
                !ids.Add(quest.quest_id) ? $"There are two quests {quest.quest_id}."
                : quest.chapter_id != chapter.chapter_id ? $"Quest {quest.quest_id}: its chapter_id is not {chapter.chapter_id}."
                : Fault(quest) is { } fault ? $"Quest {quest.quest_id}: {fault}." : NoText(ChapterUtils.GetQuestTerm(quest)));
        }
    }

    /// <summary>
    /// The simple conditions come first because the switch at the end builds on them: there the
    /// goal is at least 1, and the hotel is either 0 or on the map.
    /// </summary>
    string? Fault(QuestItem quest)
    {
        var count = quest.config_count;
        if (quest.reward_quest.Count == 0) return "it has no reward";
        if (count.goal < 1) return "its goal is below 1";
        if (!Enum.IsDefined(quest.go_action)) return "it has no go_action";
        if (GoFault(quest.go_action_data) is { } fault) return fault;
        // A hotel of 0 means that the quest names none. Whether its kind can do without one is
        // decided in the switch.
        if (count.hotel != 0 && !Hotels.Contains(count.hotel)) return $"there is no hotel {count.hotel}";
        // The arms are tried from the top, so their order matters. The first one turns away hotel
        // 0 for the kinds that need a hotel, and the later arms for these kinds can look it up. An
        // upgrade with goal 3 must have level 4 before its item is searched for. Arms with a
        // condition match only in the bad case, so a good quest falls through to null, as does a
        // kind without an arm.
        return count.count_type switch
        {
            gp_complete_level_in_hotel or gp_upgrade_item or gp_earn_coin_in_hotel or gp_clean_room_in_hotel or gp_earn_heart_in_hotel
                or gp_earn_like_in_hotel or gp_serve_food_in_hotel when count.hotel == 0 => "it names no hotel",
            gp_complete_level_in_hotel => NoLevel(count.hotel, count.goal),
            gp_upgrade_item when count.level != count.goal + 1 => $"its level, for the text, is not {count.goal + 1}, one above its goal",
            gp_upgrade_item => ItemFault(count.hotel, count.item_id, count.level),
            gp_serve_food_in_hotel => FoodFault(count.hotel, [.. count.GetFoodNames()]),
            boost_use_specific or boost_buy_specific or backpack_convert_boost_specific
                when ChapterUtils.GetI18nBoostKey(count.boost_type) == null
                => $"there is no booster '{count.boost_type}'",
            fashion_own_style_male => OutfitFault(Tables.tableFashion.list_waiter, count.fashion_id),
            fashion_own_style_female => OutfitFault(Tables.tableFashion.list_receptionist, count.fashion_id),
            minigame_play_specific or minigame_reach_score_specific
                when !Tables.tableMiniGame.config.Exists(game => game.game_id == count.game_id)
                => $"there is no mini-game {count.game_id}",
            event_complete_level when count.goal > LastLevelOf(count.event_type) => "its event has fewer levels",
            event_complete_level when count.add_when_open == 1 => "it hangs for a player who has finished the event's round before",
            achievement_complete when Tables.tableAchievement.configs.Count(row => row.goals.Count >= count.level) < count.goal
                => $"fewer than {count.goal} achievements have a step {count.level}",
            daily_bonus_claim_reward when count.goal > Tables.tableDailyBonus.configs.Count => $"there is no day {count.goal}",
            daily_bonus_claim_reward when count.day_claim != count.goal => "its day_claim, for the text, is its goal",
            event_play_reach_top or decorate_buy_all_items => "nothing counts its kind",
            _ => null,
        };
    }

    /// <summary>
    /// An event without an arm has 0 levels, so any goal for it is too high.
    /// </summary>
    int LastLevelOf(EventTypeIngame type) => type switch
    {
        EventTypeIngame.tulip => Tables.tableEventTulip.stage_data.Values.Max(stage => stage.level_to),
        EventTypeIngame.world_tour => Tables.tableWorldTour.maxLevel,
        _ => 0,
    };

    string? GoFault(List<GoButtonActionData> data)
    {
        int hotel = data.GetHotelId();
        // A button that leads to any hotel ends here, before its item is looked at.
        if (hotel == GoTo.AnyHotel) return null;
        if (!Hotels.Contains(hotel)) return $"there is no hotel {hotel} to go to";
        // An item_id that is missing or 0 means that the button leads to no item. Otherwise the
        // item must exist at level 1.
        return data.GetActionDataValueInt("item_id", 0) is > 0 and var item ? ItemFault(hotel, item, 1) : null;
    }

    /// <summary>A hotel that cannot be read has no sheet, and its own check says why.</summary>
    string? ItemFault(int hotel, int item, int level) =>
        sheets.TryGetValue(hotel, out var sheet) && sheet.Upgrades.Find(item, level) is null or { IsHidden: true }
            ? $"hotel {hotel} has no item {item} of level {level}" : null;

    string? FoodFault(int hotel, List<string> foods)
    {
        // An empty list is a fault even when the hotel has no sheet; the names themselves can only
        // be looked up with one.
        if (foods.Count == 0) return "it names no food";
        if (!sheets.TryGetValue(hotel, out var sheet)) return null;
        return foods.Find(food => sheet.Config.GetFoodInforByNameCode(food) == null) is { } unknown
            ? $"hotel {hotel} has no '{unknown}'" : null;
    }

    /// <summary>
    /// An outfit that is free is never counted, and one for money cannot be asked of everybody. A dear one would hold up the
    /// chapter for a player who has spent the gems on others.
    /// </summary>
    static string? OutfitFault(List<FashionData> outfits, int id)
    {
        var sold = outfits.FindAll(outfit => outfit.price_gem > 0 && outfit.unlock_paid_user_only == 0);
        if (sold.Find(outfit => outfit.id == id) is not { } wanted) return $"no outfit {id} is sold for gems";
        // Equal prices pass: with outfits for 50, 50 and 80 gems, a quest may ask for either of
        // the first two, but not for the third.
        return sold.Exists(outfit => outfit.price_gem < wanted.price_gem) ? $"outfit {id} is not its wearer's cheapest" : null;
    }

    string? Fault(AchievementData row)
    {
        // This must stay ahead of the lines that take the first or last goal, which would fail on
        // an empty list.
        if (row.goals.Count is 0 or > StarsInCell) return $"it has {row.goals.Count} goals; possible are 1 to {StarsInCell}";
        if (row.goals.Count != row.rewards.Count) return $"it has {row.goals.Count} goals and {row.rewards.Count} rewards";
        // Sorting without duplicates changes both 3, 1 and 1, 3, 3, so only strictly rising goals
        // come out the same.
        if (!row.goals.SequenceEqual(row.goals.Distinct().Order())) return "its goals do not rise";
        if (GoFault(row.go_action_data) is { } fault) return fault;
        // This kind belongs to no hotel and must leave before the hotel is checked.
        if (row.type == AchievementType.Normal) return AchievementManager.GetIconName(row) == "" ? "GetIconName has no medal for it" : null;
        if (!Hotels.Contains(row.hotelId)) return $"there is no hotel {row.hotelId}";
        // The row itself is in the table, so one is always found. Of two rows with the same type
        // and hotel, the later one gets the fault.
        var first = Tables.tableAchievement.configs.First(other => other.type == row.type && other.hotelId == row.hotelId);
        if (first != row) return $"hotel {row.hotelId} has achievement {first.id} of the type {row.type} already, and only one counts";
        if (row.type == AchievementType.CountFood) return FoodFault(row.hotelId, row.triggerFood);
        // The goals rise, so the last one is the highest level asked for.
        if (row.type == AchievementType.CountWinLevel) return NoLevel(row.hotelId, row.goals[^1]);
        if (row.type != AchievementType.CountUpgrade || !sheets.TryGetValue(row.hotelId, out var sheet)) return null;
        // Counted at the level of the first goal, since that step must be within reach for all the
        // items.
        int items = ItemsOf(row.goals[0]);
        if (items != row.maxItemUpgrade) return $"maxItemUpgrade is not {items}, the number of its hotel's items";
        // The last step asks for each item's highest level, whatever its goal.
        return row.goals is [.., var level, _] && ItemsOf(level) < items ? $"not all of its hotel's items have a level {level}" : null;

        // An item can have a row for each level, so ids are counted once: visible rows of levels
        // 1, 2 and 3 make one item for level 2.
        int ItemsOf(int level) =>
            sheet.Upgrades.data.Where(item => !item.IsHidden && item.level >= level).DistinctBy(item => item.id).Count();
    }
}
