using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

public static partial class DataSyncUtils
{
    /// <summary>
    /// Puts the server's copy in place of the player's data, on disk in one step. False when there is nothing to read in
    /// it: then nothing has changed, and the data here must not be pushed over the server's.
    /// </summary>
    public static bool SaveData(string jsonData)
    {
        if (jsonData == "") return false;
        List<(string Key, string? Text)> pulled;
        try
        {
            pulled = new ServerCopy(jsonData).Texts.Where(t => !KeptKeys.All.Contains(t.Key))
                .Select(t => (t.Key, IsUpgrades(t.Key) ? GetUpgradeNewDataJson(t.Text) : t.Text)).ToList();
        }
        catch (JsonException e)
        {
            Log.Error(e, "SaveData");
            return false;
        }
        DeleteAllKeyWithIgnore();
        foreach (var (key, text) in pulled)
            if (text != null) PlayerPrefsManager.SetString(key, text);
        ReloadGameData();
        return true;
    }

    /// <summary>Whether <see cref="SaveData"/> would take this copy.</summary>
    public static bool CanRead(string jsonData) => JsonUtils.ReadOrLog<JObject>(jsonData, "The server's copy") != null;

    /// <summary>Wipes the player's data; the account and what belongs to this installation stay.</summary>
    public static void DeleteAllKeyWithIgnore() => Stage.Current.Preferences.Game.DeleteAllExcept(KeptKeys.All);

    public static void ReloadGameData() => DataManager.Get().ReloadAll();

    static bool IsUpgrades(string key) => key.EndsWith("_upgr");

    /// <summary>
    /// The server's rows [id, level, time, claimed, videos] as the models kept here; null when they cannot be read.
    /// </summary>
    public static string? GetUpgradeNewDataJson(string rawJson)
    {
        try
        {
            var items = JsonUtils.DeserializeObject<Dictionary<int, JToken>>(rawJson) ?? [];
            var models = items.Values.Select(ToModel).OfType<UpgradeModel>();
            return JsonUtils.SerializeObject(models.GroupBy(m => m.id).ToDictionary(m => m.Key, m => m.Last()));
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException or ArgumentException)
        {
            Log.Error(e, "GetUpgradeNewDataJson");
            return null;
        }
    }

    static UpgradeModel? ToModel(JToken item) => item switch
    {
        JObject model => model.ToObject<UpgradeModel>(),
        JArray { Count: >= 4 } row => new UpgradeModel
        {
            id = (int)row[0],
            level = (int)row[1],
            time_dv = (string?)row[2],
            claim_dv = (int)row[3],
            w_ad = row.Count > 4 ? (int)row[4] : 0,
        },
        _ => null,
    };
}
