using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>Logs players in, by device or by social account, and tells the device what to do about its save.</summary>
sealed class Logins(ServerContext server, SavedGames savedGames) : IGameService
{
    public void MapProtocols(GameApi api)
    {
        api.Map("user_login_by_device_id", fields => LogIn("device", fields));
        api.Map("user_login_by_cloud_username", fields => LogIn("social", fields));
    }

    JObject LogIn(string kind, Fields fields)
    {
        string device = fields["device_id"];
        if (fields["username"] == "" || device == "") return Reply.Refused();
        string name = $"{kind} {fields["username"]}";
        var known = server.Accounts.FindByName(name);
        var account = known ?? Register(name, fields);
        server.Accounts.RecordLogin(account.Id, device);

        // A device without a player takes the account's save. One that holds another player's save, or an older one, has to compare.
        bool pushedLast = account.LastDevice == device;
        int playerOnDevice = fields.Number("user_id");
        bool pulls = account.HasSave && pushedLast && playerOnDevice == 0;
        bool compares = account.HasSave && !pulls && !(pushedLast && playerOnDevice == account.Id);
        return Reply.Ok(new
        {
            user_id = account.Id,
            fullname = account.FullName,
            avatar_id = account.AvatarId,
            avatar_url = account.AvatarUrl,
            server_time = server.Clock.Now().ToWire(),
            sync_last_time = account.LastSync,
            is_first_login_cloud = known == null ? 1 : 0,
            need_force_push = account.HasSave ? 0 : 1,
            show_choice_popup = compares ? 1 : 0,
            need_pull = pulls ? 1 : 0,
            all_data = pulls || compares ? savedGames.ReadAll(account.Id) : "",
        });
    }

    Account Register(string name, Fields fields)
    {
        var account = server.Accounts.Create(name);
        string guest = (string?)fields.Document("client_info")["language"] == "German" ? "Gast" : "Guest";
        account = account with
        {
            FullName = fields["fullname"] == "" ? $"{guest} {account.Id}" : fields["fullname"],
            AvatarUrl = fields["avatar_url"],
        };
        server.Accounts.SaveProfile(account);
        return account;
    }
}
