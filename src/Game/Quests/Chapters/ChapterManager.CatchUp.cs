using Decorate;
using static CountType;

// Scores that follow from the saved progress of other features, for whatever happened without being counted.
public static partial class ChapterManager
{
    /// <summary>At every start, and after the server's data was taken.</summary>
    public static void AddScoreForOldUser()
    {
        foreach (var quest in Table.Quests)
            if (SavedScore(quest) is { } score && score != GetScore(quest)) Set([quest], score);
    }

    /// <summary>When a running stage event has arrived from the server.</summary>
    public static void AddScoreEventForOldUser()
    {
        Raise(EventTypeIngame.tulip, EventTulip.APIManager.GetCurrentLevel());
        Raise(EventTypeIngame.world_tour, EventWT.EventManagers.GetCurrentLevel() - 1);

        static void Raise(EventTypeIngame eventType, int won) => Set(EventQuests(eventType).Where(quest => won > GetScore(quest)), won);
    }

    /// <summary>Null where the saved data says nothing about the quest.</summary>
    static int? SavedScore(QuestItem quest)
    {
        var count = quest.config_count;
        var data = DataManager.Get();
        var outfits = TableManager.Instance.tableFashion;
        return count.count_type switch
        {
            gp_complete_level_in_hotel => Math.Max(GetScore(quest), data.GetHotelLevel(count.hotel)),
            gp_upgrade_item => Math.Max(GetScore(quest), data.GetDataUpgrade(count.hotel).GetModel(count.item_id).level - 1),
            achievement_complete => AchievementManager.database.Count(row => data.achievement.GetModel(row.id).cls >= count.level),
            decorate_buy_item_any or decorate_buy_all_items => DecorateDataManager.Instance.GetNumItemUnlock(),
            decorate_buy_item_specific when DecorateDataManager.Instance.IsUnlocked(count.item_id) => count.goal,
            fashion_own_style_male when outfits.GetListOwnedFashionWaiter().Contains(count.fashion_id) => count.goal,
            fashion_own_style_female when outfits.GetListOwnedFashionReceptionist().Contains(count.fashion_id) => count.goal,
            _ => null,
        };
    }
}
