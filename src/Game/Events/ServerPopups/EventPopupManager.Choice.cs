// Which popup the map opens by itself.
public sealed partial class EventPopupManager
{
    const int CheckToday = 2;

    readonly HashSet<int> listShowEventIds = [];
    readonly EventPopupShowTimes eventPopupShowTimes = new();

    /// <summary>By popup id: the levels started since its last show, and its place in its list of such numbers.</summary>
    readonly Dictionary<int, int> eventPopupMapCount = [], eventPopupShowIndex = [];

    /// <summary>Some popups wait for a number of levels.</summary>
    public void IncreateMapCount(string sceneName)
    {
        if (sceneName != SCENE_NAME.GAMEPLAY) return;
        foreach (var popup in listEventPopupDatas) eventPopupMapCount[popup.id] = eventPopupMapCount.GetValueOrDefault(popup.id) + 1;
    }

    /// <summary>Every popup that is due counts as shown, which gives it its map button, but only the last one is opened.</summary>
    public EventPopupData? HasEventPopup()
    {
        EventPopupData? chosen = null;
        foreach (var popup in listEventPopupDatas.Where(static p => IsDownloaded(p.asset_url)))
        {
            if (popup.force_view == 1 && !listBuyEventIds.Contains(popup.id) && listShowEventIds.Add(popup.id)) return popup;
            var conditions = popup.GetParams() ?? new();
            if (!MeetsConditions(popup, conditions) || IsHeldBack(popup, conditions)) continue;
            CountShow(popup.id, conditions);
            chosen = popup;
        }
        return chosen;
    }

    /// <summary>The order matters: a product is registered and a sale begins even if a later test fails.</summary>
    bool MeetsConditions(EventPopupData popup, EventPopupDataParams conditions)
    {
        if (!conditions.IsUnlocked() || !conditions.FitsTestGroup() || WaitsForLevels(popup.id, conditions)) return false;
        if (eventPopupShowTimes.IsReachLimitShowBySeconds(popup.id, conditions.show_after_seconds)) return false;
        if (eventPopupShowTimes.IsReachLimitShowTimesInDay(popup.id, conditions.show_limit_per_day)) return false;
        if (conditions.product_id is { Length: > 0 } product) IAPManager.Instance.IntializeNewProduct(product);
        if (!conditions.FitsSpending() || !conditions.FitsCountry()) return false;
        if (conditions.iap_pack_sale_ids is { Count: > 0 })
        {
            if (!popup.HasOpenSale()) return false;
            BeginSale(popup);
        }
        return (string.IsNullOrEmpty(conditions.time_show_to) || popup.GetTimeShowToRemaining() > 0) && !WaitsForKey(conditions);
    }

    bool CountsLevels(int id, EventPopupDataParams conditions) =>
        conditions.show_map_count_first_open == 0 || (conditions.show_map_count_first_open == 1 && eventPopupMapCount.ContainsKey(id));

    bool WaitsForLevels(int id, EventPopupDataParams conditions)
    {
        int needed = conditions.show_map_count;
        if (conditions.show_map_count_list is [_, ..] ladder)
            needed = Math.Max(needed, ladder[Math.Min(eventPopupShowIndex.GetValueOrDefault(id), ladder.Length - 1)]);
        return CountsLevels(id, conditions) && eventPopupMapCount.GetValueOrDefault(id) < needed;
    }

    bool WaitsForKey(EventPopupDataParams conditions)
    {
        if (conditions.show_if_has_key is not { Length: > 0 } key || Saved.GetInt(key) != 0) return false;
        int other = conditions.show_if_event_id_expried;
        return other == -1 || listEventPopupDatas.Find(popup => popup.id == other)?.GetTimeShowToRemaining() > 0;
    }

    bool IsHeldBack(EventPopupData popup, EventPopupDataParams conditions)
    {
        // The list may be older than the purchase.
        if (listBuyEventIds.Contains(popup.id)) return true;
        if (!conditions.HasLimits && listShowEventIds.Contains(popup.id)) return true;
        return popup.check_type == CheckToday
            ? EventPopupDataManager.SameDayShown(popup.id)
            : EventPopupDataManager.IsDontShowEventId(popup.id);
    }

    void CountShow(int id, EventPopupDataParams conditions)
    {
        if (CountsLevels(id, conditions)) eventPopupShowIndex[id] = eventPopupShowIndex.GetValueOrDefault(id) + 1;
        eventPopupMapCount[id] = 0;
        listShowEventIds.Add(id);
        if (conditions.show_limit_per_day != 0 || conditions.show_after_seconds != 0) eventPopupShowTimes.Count(id);
    }
}
