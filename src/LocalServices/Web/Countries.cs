/*
 * Answers with the country code from the options and its name, at /lookup and through the game's
 * "country" protocol; both ways end in Find, which reads countries.json anew at each call.
 */
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>Says in which country the player is: the one that the machine is set to.</summary>
sealed class Countries(LocalServerOptions options) : IRequestHandler, IGameService
{
    public void MapProtocols(GameApi api) => api.Map("country", _ => Find());

    public async Task<bool> TryHandle(HttpContext context)
    {
        if (context.Request.Path != "/lookup") return false;
        await context.Response.WriteAsync(Find().ToString(Formatting.None));
        return true;
    }

    JObject Find()
    {
        var names = Json.Read(File.ReadAllText(Path.Combine(options.Files, "countries.json")));
        string code = options.Country;
        // A code that countries.json doesn't list becomes its own name.
        return new() { ["status"] = "success", ["country"] = names[code] ?? code, ["countryCode"] = code };
    }
}
