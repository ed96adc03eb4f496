/*
 * Stores what devices push and decides whether a push may change the save. Push checks the login,
 * then compares the device with the one that pushed last: a different one gets Conflict, with the
 * stored save to choose from, unless it forces the push. Otherwise Apply writes the changed keys
 * and RecordPush makes this device the last one. Logins uses ReadAll and DescribeDevice for the
 * same choice at login.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The players' saves: texts by key, which the game pushes whole or as changes.</summary>
sealed class SavedGames(ServerContext server) : IGameService
{
    public void MapProtocols(GameApi api) => api.Map("user_sync_data", Push);

    /// <summary>All texts of an account as one JSON object.</summary>
    public string ReadAll(int account) => Json.Text(server.Database
        .Query<(string Key, string Text)>("SELECT key, text FROM saves WHERE account = @account", new { account })
        .ToDictionary());

    JObject Push(Fields fields)
    {
        string device = fields["device_id"];
        if (server.Accounts.FindLoggedIn(fields.Number("user_id"), device) is not { } account)
            return Reply.Refused(new { need_relogin = 1 });
        if (fields.Number("is_force_update") == 0 && account.HasSave && account.LastDevice != device) return Conflict(account);

        // Keys that the push does not name keep their stored text, even when it is forced.
        foreach (var change in fields.Document("data_sync").Properties()) Apply(account.Id, change.Name, change.Value);
        string? deviceName = (string?)fields.Document("client_info")["device_name"];
        return Reply.Ok(new { last_time_sync = server.Accounts.RecordPush(account.Id, device, deviceName) });
    }

    JObject Conflict(Account account) => Reply.Refused(new
    {
        show_choice_popup = 1,
        all_data = ReadAll(account.Id),
        last_time_sync = account.LastSync,
        other_info = DescribeDevice(account),
    });

    /// <summary>The device that pushed last, for the player who has to choose between its save and another.</summary>
    public static string DescribeDevice(Account account) => Json.Text(new { device_name = account.DeviceName });

    void Apply(int account, string key, JToken change)
    {
        var entry = change as JObject ?? Json.Read((string)change!);
        // A string in "ch" replaces the whole text; otherwise the entry is merged by name into the
        // stored JSON object.
        string text = entry["ch"] is { Type: JTokenType.String } whole ? (string)whole! : Merge(account, key, entry);
        server.Database.Execute("INSERT OR REPLACE INTO saves VALUES (@account, @key, @text)", new { account, key, text });
    }

    string Merge(int account, string key, JObject entry)
    {
        // With is_force the map starts empty, so stored values that the entry lacks are dropped.
        string? known = (int?)entry["is_force"] == 1 ? null
            : server.Database.Find<string>("SELECT text FROM saves WHERE account = @account AND key = @key", new { account, key });
        var map = Json.Read(known ?? "{}");
        foreach (var value in (entry["ch"] as JObject)?.Properties() ?? []) map[value.Name] = value.Value;
        // Deletions come last, so a name in both lists ends up removed. A stored {"a":1,"b":2}
        // with "ch" {"a":5} and "del" ["b"] becomes {"a":5}.
        foreach (var deleted in entry["del"] ?? new JArray()) map.Remove((string)deleted!);
        return map.ToString(Formatting.None);
    }
}
