using Microsoft.AspNetCore.Http;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>Answers one kind of request. The fields that were not sent are empty.</summary>
delegate JObject Protocol(Fields fields);

/// <summary>The game server: a form for each protocol, JSON back. The parts of the server add their protocols.</summary>
sealed class GameApi(Database database) : IPlace
{
    const string Root = "/api/";
    readonly Dictionary<string, Protocol> protocols = [];

    public Protocol this[string name] { set => protocols.Add(name, value); }

    public async Task<bool> Answer(HttpContext context)
    {
        string path = context.Request.Path;
        if (!path.StartsWith(Root) || !protocols.TryGetValue(path[Root.Length..], out var protocol)) return false;
        var form = await context.Request.ReadFormAsync();
        var answer = database.Together(() => protocol(new(form)));
        await context.Response.WriteAsync(answer.ToString(Formatting.None));
        return true;
    }

    public static JObject Yes(JToken? data = null) => new() { ["status"] = "0", ["data"] = data ?? new JObject() };

    /// <summary>Understood, but not granted.</summary>
    public static JObject No(JToken? data = null, string why = "") => new() { ["status"] = "1", ["data"] = data ?? new JObject(), ["msg"] = why };
}
