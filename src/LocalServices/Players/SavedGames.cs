using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The players' saved data: texts by key, which the game sends whole or by their changes.</summary>
sealed class SavedGames
{
    readonly Database database;
    readonly Accounts accounts;

    public SavedGames(Database database, Accounts accounts, GameApi api)
    {
        (this.database, this.accounts) = (database, accounts);
        database.Run("CREATE TABLE IF NOT EXISTS saves (account INTEGER, key TEXT, text TEXT, PRIMARY KEY (account, key)) WITHOUT ROWID");
        api["user_sync_data"] = Push;
    }

    /// <summary>All texts of an account, as one.</summary>
    public string All(int account) => new JObject(database.Read("SELECT key, text FROM saves WHERE account = ?1",
        r => new JProperty(r.GetString(0), r.GetString(1)), account)).ToString(Formatting.None);

    JObject Push(Fields fields)
    {
        if (accounts.OwnerOf(fields) is not { } account) return GameApi.No(new JObject { ["need_relogin"] = 1 });
        string device = fields["device_id"];
        if (fields.Number("is_force_update") == 0 && account.LastSync != "" && account.LastDevice != device)
        {
            return GameApi.No(new JObject
            {
                ["show_choice_popup"] = 1,
                ["all_data"] = All(account.Id),
                ["last_time_sync"] = account.LastSync,
                ["other_info"] = new JObject { ["device_name"] = account.DeviceName }.ToString(Formatting.None),
            });
        }
        foreach (var change in fields.Document("data_sync").Properties()) Change(account.Id, change.Name, change.Value);
        string deviceName = (string?)fields.Document("client_info")["device_name"] ?? "";
        return GameApi.Yes(new JObject { ["last_time_sync"] = accounts.Took(account.Id, device, deviceName) });
    }

    void Change(int account, string key, JToken change)
    {
        var entry = change as JObject ?? Json.Read((string)change!);
        string text = entry["ch"] is { Type: JTokenType.String } whole ? (string)whole! : Merge(account, key, entry);
        database.Run("INSERT OR REPLACE INTO saves VALUES (?1, ?2, ?3)", account, key, text);
    }

    string Merge(int account, string key, JObject entry)
    {
        string known = (int?)entry["is_force"] == 1 ? "{}"
            : database.Read("SELECT text FROM saves WHERE account = ?1 AND key = ?2", r => r.GetString(0), account, key).FirstOrDefault("{}");
        var map = Json.Read(known);
        foreach (var value in (entry["ch"] as JObject)?.Properties() ?? []) map[value.Name] = value.Value;
        foreach (var gone in entry["del"] ?? new JArray()) map.Remove((string)gone!);
        return map.ToString(Formatting.None);
    }
}
