using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The names and avatars that players see of each other.</summary>
sealed class Profiles(ServerContext server) : IGameService
{
    /// <summary>Far above any leaderboard. Each id costs a query, during which all other requests wait.</summary>
    const int MostIds = 1000;

    public void MapProtocols(GameApi api)
    {
        api.MapForPlayer("user_change_profile", Change);
        api.Map("user_info_get_list", List);
    }

    JObject Change(Account account, Fields fields)
    {
        var profile = fields.Document("new_profile");
        string name = (string?)profile["fullname"] ?? "";
        if (!PlayerNames.IsValid(name)) return Reply.Refused();

        // The picture's address stays the one from the login: other players' games fetch it.
        server.Accounts.Save(account with { FullName = name, AvatarId = (int?)profile["avatar_id"] ?? 0 });
        return Reply.Ok();
    }

    JObject List(Fields fields)
    {
        var profiles = new JObject();
        foreach (int id in JArray.Parse(fields["user_ids"]).Values<int>().Take(MostIds))
        {
            if (server.FindPlayer(id) is not { } player) continue;
            profiles[$"{id}"] = Json.Text(new { id, name = player.FullName, avatar_id = player.AvatarId, avatar_url = player.AvatarUrl });
        }
        return Reply.Ok(profiles);
    }
}
