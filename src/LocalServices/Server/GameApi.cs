using Lobbyhop.Host;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The game's protocols: a form is posted to /api/name and JSON comes back. Each request is one transaction.</summary>
sealed class GameApi(Database database, Accounts accounts) : IRequestHandler
{
    const string Root = "/api/";

    readonly Dictionary<string, Func<Fields, JObject>> protocols = [];

    /// <summary>Adds a protocol that anybody may call.</summary>
    public void Map(string name, Func<Fields, JObject> handler) => protocols.Add(name, handler);

    /// <summary>Adds a protocol that is refused unless the calling device has logged in to the account it names.</summary>
    public void MapForPlayer(string name, Func<Account, Fields, JObject> handler) => Map(name, fields =>
        accounts.FindLoggedIn(fields.Number("user_id"), fields["device_id"]) is { } account ? handler(account, fields) : Reply.Refused());

    public async Task<bool> TryHandle(HttpContext context)
    {
        string path = context.Request.Path;
        if (!path.StartsWith(Root)) return false;
        if (!protocols.TryGetValue(path[Root.Length..], out var handler))
        {
            Log.Error($"The local server knows no protocol {path}.");
            return false;
        }
        if (!context.Request.HasFormContentType)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return true;
        }
        var form = await context.Request.ReadFormAsync();
        var reply = database.InTransaction(() => handler(new(form)));
        await context.Response.WriteAsync(reply.ToString(Formatting.None));
        return true;
    }
}
