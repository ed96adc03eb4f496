using Microsoft.AspNetCore.Http;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>Values that the game asks for at every start, by name and as texts.</summary>
sealed class RemoteParameters(LocalServerOptions options) : IRequestHandler
{
    public async Task<bool> TryHandle(HttpContext context)
    {
        if (context.Request.Path != "/remote") return false;
        var values = Json.Read(await File.ReadAllTextAsync(Path.Combine(options.Files, "remote.json")));
        foreach (var value in values.Properties()) value.Value = value.Value.ToString(Formatting.None);
        await context.Response.WriteAsync(values.ToString(Formatting.None));
        return true;
    }
}
