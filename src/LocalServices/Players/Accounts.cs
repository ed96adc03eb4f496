using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>Who plays: logins, names and pictures.</summary>
sealed class Accounts
{
    const string Columns = "id, name, full_name, avatar_id, avatar_url, last_device, device_name, last_sync";

    readonly Database database;
    readonly SavedGames games;

    public Accounts(Database database, GameApi api)
    {
        this.database = database;
        games = new SavedGames(database, this, api);
        database.Run("""
            CREATE TABLE IF NOT EXISTS accounts (
                id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT UNIQUE NOT NULL, full_name TEXT NOT NULL, avatar_id INTEGER NOT NULL,
                avatar_url TEXT NOT NULL, last_device TEXT NOT NULL DEFAULT '', device_name TEXT NOT NULL DEFAULT '', last_sync TEXT NOT NULL DEFAULT '')
            """);
        api["user_login_by_device_id"] = f => Login(f, "");
        api["user_login_by_cloud_username"] = f => Login(f, f["fullname"]);
        api["user_change_profile"] = ChangeProfile;
        api["user_info_get_list"] = f => GameApi.Yes(new JObject(JArray.Parse(f["user_ids"]).Select(id => Find((int)id)).OfType<Account>()
            .Select(a => new JProperty($"{a.Id}", new JObject { ["id"] = a.Id, ["name"] = a.FullName, ["avatar_id"] = a.AvatarId, ["avatar_url"] = a.AvatarUrl }))));
    }

    public static string Now => DateTime.UtcNow.ToString("yyyy/MM/dd HH:mm:ss", System.Globalization.CultureInfo.InvariantCulture);

    public Account? Find(int id) => Read("id = ?1", id);

    /// <summary>Numbers can be guessed, so whoever changes something has to know the name too.</summary>
    public Account? OwnerOf(Fields fields) => Find(fields.Number("user_id")) is { } account && account.Name == NameIn(fields) ? account : null;

    static string NameIn(Fields fields) => (fields.Number("login_type") == 1 ? "social " : "") + fields["username"];

    Account? Read(string condition, object value) => database.Read($"SELECT {Columns} FROM accounts WHERE {condition}", r => new Account(
        r.GetInt32(0), r.GetString(1), r.GetString(2), r.GetInt32(3), r.GetString(4), r.GetString(5), r.GetString(6), r.GetString(7)), value).FirstOrDefault();

    JObject Login(Fields fields, string fullName)
    {
        string name = NameIn(fields);
        if (fields["username"] == "") return GameApi.No();
        bool isNew = Read("name = ?1", name) == null;
        if (isNew) database.Run("INSERT INTO accounts (name, full_name, avatar_id, avatar_url) VALUES (?1, ?2, 0, ?3)", name, fullName, fields["avatar_url"]);
        var account = Read("name = ?1", name)!;
        if (isNew && fullName == "") database.Run("UPDATE accounts SET full_name = ?2 WHERE id = ?1", account.Id, fullName = $"{GuestIn(fields)} {account.Id}");

        // A device that holds nobody's data takes these. One that holds other data, of another player or older ones, has to compare.
        bool hasGame = account.LastSync != "", wasHere = account.LastDevice == fields["device_id"];
        int holds = fields.Number("user_id");
        bool takes = hasGame && wasHere && holds == 0;
        bool compares = hasGame && !takes && !(wasHere && holds == account.Id);
        return GameApi.Yes(new JObject
        {
            ["user_id"] = account.Id,
            ["fullname"] = account.FullName == "" ? fullName : account.FullName,
            ["avatar_id"] = account.AvatarId,
            ["avatar_url"] = account.AvatarUrl,
            ["server_time"] = Now,
            ["sync_last_time"] = account.LastSync,
            ["is_first_login_cloud"] = isNew ? 1 : 0,
            ["need_force_push"] = hasGame ? 0 : 1,
            ["show_choice_popup"] = compares ? 1 : 0,
            ["need_pull"] = takes ? 1 : 0,
            ["all_data"] = takes || compares ? games.All(account.Id) : "",
        });
    }

    /// <summary>What somebody without a name is called in the player's language.</summary>
    static string GuestIn(Fields fields) => (string?)fields.Document("client_info")["language"] == "German" ? "Gast" : "Guest";

    JObject ChangeProfile(Fields fields)
    {
        if (OwnerOf(fields) is not { } account) return GameApi.No();
        var profile = fields.Document("new_profile");
        database.Run("UPDATE accounts SET full_name = ?2, avatar_id = ?3, avatar_url = ?4 WHERE id = ?1",
            account.Id, (string?)profile["fullname"] ?? "", (int?)profile["avatar_id"] ?? 0, (string?)profile["avatar_url"] ?? "");
        return GameApi.Yes();
    }

    /// <summary>These are the account's data from now on.</summary>
    public string Took(int id, string device, string deviceName)
    {
        string now = Now;
        database.Run("UPDATE accounts SET last_device = ?2, device_name = CASE ?3 WHEN '' THEN device_name ELSE ?3 END, last_sync = ?4 WHERE id = ?1", id, device, deviceName, now);
        return now;
    }
}
