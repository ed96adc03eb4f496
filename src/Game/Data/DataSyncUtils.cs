using Newtonsoft.Json;

/// <summary>
/// Keeps what the server does not know yet: the changes since the last push, and the saved texts whose copy it must
/// replace instead of merging. "sync_open" remembers across a kill that there was something.
/// </summary>
public static partial class DataSyncUtils
{
    public const string KEY_SAVE_FORCE_CATES = "FORCE_CATE";
    const string OpenMark = "sync_open";

    /// <summary>The event popups' map changes too often; only full pushes carry it.</summary>
    const string NeverJournalled = "evt_popup_s";

    static readonly PerStage<SyncJournal> journal = new(Open);

    static SyncJournal Open()
    {
        if (PlayerPrefsManager.GetInt(OpenMark) == 1) DataLoginUtils.SyncAllDatas = 1;
        return new SyncJournal { ForceSet = LoadCategoryForceSet() };
    }

    public static void AddChangedKey(string cateId, string k, object? v)
    {
        if (Entry(cateId, k) is not { } entry) return;
        (entry.changed ??= [])[k] = v;
        entry.deleted?.Remove(k);
    }

    public static void AddDeletedKey(string cateId, string k)
    {
        if (Entry(cateId, k) is not { } entry) return;
        entry.deleted ??= [];
        if (!entry.deleted.Contains(k)) entry.deleted.Add(k);
        entry.changed?.Remove(k);
    }

    static SyncEntry? Entry(string cateId, string k)
    {
        if (KeptKeys.All.Contains(cateId) || KeptKeys.All.Contains(k) || cateId == NeverJournalled) return null;
        var changes = journal.Value.Changes;
        if (!changes.TryGetValue(cateId, out var entry)) changes[cateId] = entry = new SyncEntry();
        PlayerPrefsManager.SetInt(OpenMark, 1);
        return entry;
    }

    /// <summary>The text was cleared: older changes of it no longer count.</summary>
    public static void AddCategoryForceSet(string category)
    {
        journal.Value.Changes.Remove(category);
        journal.Value.ForceSet[category] = null;
        SaveCategoryForceSet();
        PlayerPrefsManager.SetInt(OpenMark, 1);
    }

    public static bool IsCategoryForceSet(string category) => journal.Value.ForceSet.ContainsKey(category);

    public static bool IsNeedSync() => journal.Value.Changes.Count > 0 || journal.Value.ForceSet.ContainsValue(null);

    /// <summary>Forgets everything unsent, after the player's data was replaced or before all of it is sent.</summary>
    public static void ClearSyncDatas()
    {
        journal.Value.Changes.Clear();
        journal.Value.ForceSet.Clear();
        journal.Value.UnderWay.Clear();
        SaveCategoryForceSet();
    }

    static void SaveCategoryForceSet() =>
        PlayerPrefsManager.SetString(KEY_SAVE_FORCE_CATES, JsonUtils.SerializeObject(journal.Value.ForceSet.Keys));

    static Dictionary<string, SyncPush?> LoadCategoryForceSet()
    {
        string text = PlayerPrefsManager.GetString(KEY_SAVE_FORCE_CATES);
        if (text == "") return [];
        try
        {
            var categories = JsonUtils.DeserializeObject<HashSet<string?>>(text) ?? [];
            return categories.OfType<string>().ToDictionary(k => k, _ => (SyncPush?)null);
        }
        catch (JsonException e)
        {
            Log.Error($"LoadCategoryForceSet : {e}");
            return [];
        }
    }
}
