using Newtonsoft.Json;

public static partial class DataSyncUtils
{
    /// <summary>The next push carries everything, and when forced it wins over the server's copy.</summary>
    public static void AskFullPush(bool forced = false)
    {
        journal.Value.Asks++;
        DataLoginUtils.SyncAllDatas = 1;
        if (forced) DataLoginUtils.SyncForceLastDeviceId = 1;
    }

    /// <summary>The server has not accepted everything yet.</summary>
    public static bool HasUnsent => journal.Value.UnderWay.Count > 0 || IsNeedSync() || DataLoginUtils.SyncAllDatas == 1;

    /// <summary>What to send now; none when the server has everything or is about to get it.</summary>
    public static SyncPush? TakePush()
    {
        var state = journal.Value;
        bool forced = DataLoginUtils.SyncForceLastDeviceId == 1;
        bool all = (forced || DataLoginUtils.SyncAllDatas == 1) && !state.UnderWay.Any(p => p.IsFull && p.Asks == state.Asks);
        if (!all && !IsNeedSync()) return null;

        var push = new SyncPush { Payload = all ? ToJson() : ToJsonLite(), IsFull = all, IsForced = all && forced, Asks = state.Asks };
        state.UnderWay.Add(push);
        state.Changes.Clear();
        foreach (string category in state.ForceSet.Keys.ToArray()) state.ForceSet[category] ??= push;
        return push;
    }

    /// <summary>False when the player's data were replaced meanwhile: then its answer is meant for nobody.</summary>
    public static bool PushAccepted(SyncPush push)
    {
        var state = journal.Value;
        if (!state.UnderWay.Remove(push)) return false;
        foreach (var (category, _) in state.ForceSet.Where(c => c.Value == push).ToArray()) state.ForceSet.Remove(category);
        SaveCategoryForceSet();

        // What was asked for meanwhile is still to come.
        if (push.IsFull && push.Asks == state.Asks) DataLoginUtils.SyncAllDatas = DataLoginUtils.SyncForceLastDeviceId = 0;
        if (!HasUnsent) PlayerPrefsManager.SetInt(OpenMark, 0);
        return true;
    }

    /// <summary>Its changes are no longer listed anywhere, so everything is sent again. False as above.</summary>
    public static bool PushFailed(SyncPush push)
    {
        var state = journal.Value;
        if (!state.UnderWay.Remove(push)) return false;
        foreach (var (category, _) in state.ForceSet.Where(c => c.Value == push).ToArray()) state.ForceSet[category] = null;
        AskFullPush();
        return true;
    }

    /// <summary>The changes since the last push: the keys of the saved texts, each with an entry as a text of its own.</summary>
    public static string ToJsonLite()
    {
        var texts = new Dictionary<string, string>();
        foreach (var (category, entry) in journal.Value.Changes)
        {
            entry.isForce = IsWaiting(category) ? 1 : null;
            texts[category] = JsonUtils.SerializeObject(entry);
        }
        foreach (string category in journal.Value.ForceSet.Keys.Where(IsWaiting))
            texts.TryAdd(category, """{"ch":"{}","is_force":1}""");
        return JsonUtils.SerializeObject(texts);
    }

    /// <summary>Everything: the keys of the saved texts, each with its whole text.</summary>
    public static string ToJson()
    {
        var texts = new Dictionary<string, SyncText>();
        foreach (var (category, text) in AllTexts()) texts[category] = new(text, IsCategoryForceSet(category) ? 1 : null);
        return JsonUtils.SerializeObject(texts);
    }

    static bool IsWaiting(string category) => journal.Value.ForceSet.TryGetValue(category, out var push) && push == null;

    static IEnumerable<(string Category, string Text)> AllTexts()
    {
        var data = DataManager.Get();
        var hotels = HotelDataManager.GetListMapData();
        IEnumerable<DataItemBase> all =
        [
            .. data.listDataItem,
            .. hotels.Select(h => data.GetDataHotel(h.hotel_id)).SelectMany(h => new DataItemBase[] { h, h.upgrade, h.dataLevelStage }),
            .. hotels.Select(h => h.region_id).Distinct().Select(data.GetDataRegion),
            .. DecorationAreas().Select(data.GetDataDeco),
        ];
        foreach (var item in all)
        {
            if (item.HasRecord) yield return (item.objectStorageKey, item.ObjectValueToJson());
            yield return (item.intStorageKey, item.IntValuesToJson());
            yield return (item.floatStorageKey, item.FloatValuesToJson());
            yield return (item.stringStorageKey, item.StringValuesToJson());
        }
    }

    /// <summary>The first one always, and all in which the player has done something.</summary>
    static SortedSet<int> DecorationAreas()
    {
        var areas = new SortedSet<int> { 1 };
        foreach (string key in Stage.Current.Preferences.Game.Keys)
            if (key.StartsWith("deco_") && int.TryParse(key.Split('_')[1], out int area)) areas.Add(area);
        return areas;
    }

    sealed record SyncText(string ch, [property: JsonProperty(NullValueHandling = NullValueHandling.Ignore)] int? is_force);
}
