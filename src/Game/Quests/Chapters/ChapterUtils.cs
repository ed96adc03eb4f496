/// <summary>A quest in words.</summary>
public static class ChapterUtils
{
    public static string GetQuestTerm(QuestItem quest) => $"Chapter/quest_id_{quest.quest_id}";

    /// <summary>Everything that the text of a quest may use. Names are looked up only for what the quest names.</summary>
    public static Dictionary<string, string> GetTextParams(ConfigCount count) => new()
    {
        ["LEVEL"] = $"{count.level}",
        ["GOAL"] = $"{count.goal}",
        ["EVENT_RANK"] = $"{count.event_rank}",
        ["DAY_CLAIM"] = $"{count.day_claim}",
        ["HOTEL"] = count.hotel == 0 ? "" : HotelUtils.GetHotelNameI18n(count.hotel),
        ["ITEM_ID"] = count.count_type != CountType.gp_upgrade_item ? "" : UpgradeUtils.GetItemNameI18N(count.hotel, count.item_id),
        ["GAME_ID"] = count.game_id == 0 ? "" : I18nExtension.GetTextI18n($"MiniGame/name_{count.game_id}"),
        ["FASHION_ID"] = count.fashion_id == 0 ? "" : I18nExtension.GetTextI18n($"Fashion/fashion{count.fashion_id}"),
        ["BOOST_TYPE"] = GetI18nBoostKey(count.boost_type) is { } term ? I18nExtension.GetTextI18n(term) : "",
    };

    /// <summary>The name of a booster, also for its card; null for anything else.</summary>
    public static string? GetI18nBoostKey(string boostType) => boostType switch
    {
        "SuperStaff" or "CardSuperStaff" => "Booster/flash_speed_name",
        "Rocket" or "CardRocket" => "Booster/rocket_name",
        "Genie" or "CardGenie" => "Booster/genie_name",
        "SuperMachines" or "CardSuperMachine" => "Booster/super_machine_name",
        "DoubleIncome" or "CardDoubleIncome" => "Booster/double_profit_name",
        _ => null,
    };
}
