using Newtonsoft.Json;

/// <summary>
/// What the server does not know yet: the changes since the last push, and the saved texts whose copy it must replace
/// instead of merging. Both stay marked until the server has them; "sync_open" remembers that across a kill.
/// </summary>
public static partial class DataSyncUtils
{
    public const string KEY_SAVE_FORCE_CATES = "FORCE_CATE";
    const string OpenMark = "sync_open";

    /// <summary>The map of event popups changes too often to be journalled; full pushes carry it.</summary>
    const string NeverJournalled = "evt_popup_s";

    static readonly PerStage<Dictionary<string, SyncEntry>> journal = new(() =>
    {
        if (PlayerPrefsManager.GetInt(OpenMark) == 1) DataLoginUtils.SyncAllDatas = 1;
        return [];
    });

    /// <summary>Category keys with the push that is taking them to the server, or none while they wait.</summary>
    static readonly PerStage<Dictionary<string, SyncPush?>> forceSet = new(LoadCategoryForceSet);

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
        if (!journal.Value.TryGetValue(cateId, out var entry)) journal.Value[cateId] = entry = new SyncEntry();
        PlayerPrefsManager.SetInt(OpenMark, 1);
        return entry;
    }

    /// <summary>The text was cleared: the server replaces its copy, and older changes of it no longer count.</summary>
    public static void AddCategoryForceSet(string category)
    {
        journal.Value.Remove(category);
        forceSet.Value[category] = null;
        SaveCategoryForceSet();
        PlayerPrefsManager.SetInt(OpenMark, 1);
    }

    public static bool IsCategoryForceSet(string category) => forceSet.Value.ContainsKey(category);

    public static bool IsNeedSync() => journal.Value.Count > 0 || forceSet.Value.ContainsValue(null);

    /// <summary>Forgets everything unsent, after the player's data was replaced or a full push was asked for.</summary>
    public static void ClearSyncDatas()
    {
        journal.Value.Clear();
        forceSet.Value.Clear();
        SaveCategoryForceSet();
    }

    static void SaveCategoryForceSet() =>
        PlayerPrefsManager.SetString(KEY_SAVE_FORCE_CATES, JsonUtils.SerializeObject(forceSet.Value.Keys));

    static Dictionary<string, SyncPush?> LoadCategoryForceSet()
    {
        string text = PlayerPrefsManager.GetString(KEY_SAVE_FORCE_CATES);
        if (text == "") return [];
        try
        {
            return JsonUtils.DeserializeObject<HashSet<string>>(text)!.ToDictionary(k => k, _ => (SyncPush?)null);
        }
        catch (JsonException e)
        {
            Log.Error($"LoadCategoryForceSet : {e}");
            return [];
        }
    }
}
