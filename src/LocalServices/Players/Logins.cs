using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>Logs players in, by device or by social account, and tells the device what to do about its save.</summary>
sealed class Logins(ServerContext server, SavedGames savedGames, LoginKey key) : IGameService
{
    const string Device = "device ", Social = "social ";
    const int LongestId = 100;

    readonly Language[] languages = server.Data.Read<Language[]>("languages.json");

    public void MapProtocols(GameApi api)
    {
        api.Map("user_login_by_device_id", fields => HasIds(fields) ? LogInByDevice(fields) : Reply.Refused());
        api.Map("user_login_by_cloud_username", fields => HasIds(fields) ? LogInBySocial(fields) : Reply.Refused());
    }

    static bool HasIds(Fields fields) =>
        fields["username"].Length is > 0 and <= LongestId && fields["device_id"].Length is > 0 and <= LongestId;

    JObject LogInByDevice(Fields fields)
    {
        string name = Device + fields["username"];
        return Enter(server.Accounts.FindByName(name) ?? server.Accounts.Create(name), fields, isFirstSocial: false);
    }

    JObject LogInBySocial(Fields fields)
    {
        string id = fields["username"];
        if (!key.Accepts(id, fields["token"])) return Reply.Refused();
        if (server.Accounts.FindByName(Social + id) is { } known) return Enter(known, fields, isFirstSocial: false);

        // The device's own account becomes the social one, so that its mail and its standings in events stay with the player.
        var current = server.Accounts.FindLoggedIn(fields.Number("user_id"), fields["device_id"]);
        var account = current != null && current.Name.StartsWith(Device) ? current : server.Accounts.Create(Social + id);
        return Enter(account with
        {
            Name = Social + id,
            FullName = PlayerNames.IsValid(fields["fullname"]) ? fields["fullname"] : account.FullName,
            AvatarUrl = SocialPictures.AddressOf(id),
        }, fields, isFirstSocial: true);
    }

    JObject Enter(Account account, Fields fields, bool isFirstSocial)
    {
        string device = fields["device_id"];
        bool pushedLast = account.LastDevice == device;
        var info = fields.Document("client_info");
        var language = Language.Of((string?)info["language"], languages);
        account = account with { Language = language.Code };
        // Most pushes do not say what the device is called.
        if (pushedLast || !account.HasSave) account = account with { DeviceName = (string?)info["device_name"] ?? account.DeviceName };
        if (account.FullName == "") account = account with { FullName = $"{language.Guest} {account.Id}" };
        server.Accounts.Save(account);
        server.Accounts.RecordLogin(account.Id, device);

        // A device without a player takes the account's save. One that holds another player's save, or an older one, has to compare.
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
            is_first_login_cloud = isFirstSocial ? 1 : 0,
            need_force_push = account.HasSave ? 0 : 1,
            show_choice_popup = compares ? 1 : 0,
            need_pull = pulls ? 1 : 0,
            all_data = pulls || compares ? savedGames.ReadAll(account.Id) : "",
            // For the choice between two saves, under the same names as in the reply to a push.
            last_time_sync = account.LastSync,
            other_info = SavedGames.DescribeDevice(account),
        });
    }
}
