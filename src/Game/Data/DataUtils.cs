/*
 * Reads and writes single preferences by key, and reports changes of category values to the
 * journal. The Sync methods store nothing: they pick the category's storage key for the value's
 * type and pass the entry to DataSyncUtils. Plain reads and writes go through PlayerPrefsManager,
 * while HasKey and the deletions use the current stage's Values directly.
 */
using Lobbyhop.Host.Storage;

/// <summary>Preferences outside the categories, and the journal's entries for changes inside them.</summary>
public static class DataUtils
{
    static PreferenceValues Values => Stage.Current.Preferences.Game;

    public static void SetIntSync(DataItemBase data, string k, int v) => DataSyncUtils.AddChangedKey(data.intStorageKey, k, v);
    public static void SetFloatSync(DataItemBase data, string k, float v) => DataSyncUtils.AddChangedKey(data.floatStorageKey, k, v);
    public static void SetStringSync(DataItemBase data, string k, string v) => DataSyncUtils.AddChangedKey(data.stringStorageKey, k, v);
    /// <summary>
    /// Takes the place of a pending change of the same key: after setting 5 and then deleting, only
    /// the deletion stays in the journal.
    /// </summary>
    public static void DeleteIntSync(DataItemBase data, string k) => DataSyncUtils.AddDeletedKey(data.intStorageKey, k);
    public static void DeleteFloatSync(DataItemBase data, string k) => DataSyncUtils.AddDeletedKey(data.floatStorageKey, k);
    public static void DeleteStringSync(DataItemBase data, string k) => DataSyncUtils.AddDeletedKey(data.stringStorageKey, k);

    public static int GetInt(string k, int v) => PlayerPrefsManager.GetInt(k, v);
    public static void SetInt(string k, int v) => PlayerPrefsManager.SetInt(k, v);
    public static float GetFloat(string k, float v) => PlayerPrefsManager.GetFloat(k, v);
    public static void SetFloat(string k, float v) => PlayerPrefsManager.SetFloat(k, v);
    public static string GetString(string k, string v) => PlayerPrefsManager.GetString(k, v);
    public static void SetString(string k, string v) => PlayerPrefsManager.SetString(k, v);
    public static bool HasKey(string k) => Values.Has(k);

    public static void DeleteKey(string k)
    {
        Values.Delete(k);
        Stage.Current.Preferences.SaveSoon();
    }

    public static void DeleteAll()
    {
        // The empty list spares nothing, so the KeptKeys go too, unlike in
        // DataSyncUtils.DeleteAllKeyWithIgnore.
        Values.DeleteAllExcept([]);
        Stage.Current.Preferences.SaveSoon();
    }
}
