using Microsoft.AspNetCore.Http;

namespace Lobbyhop.LocalServices;

/// <summary>Translates what the made-up players say. Any other text comes back as it is.</summary>
sealed class Translations(ChatSettings settings) : IRequestHandler, IGameService
{
    public void MapProtocols(GameApi api) =>
        api.Map("get_translate_text", fields => Reply.Ok(new { text = Translate(fields["text"], fields["to_language"]) }));

    public async Task<bool> TryHandle(HttpContext context)
    {
        if (context.Request.Path != "/translate") return false;
        string text = Translate(context.Request.Query["q"].ToString(), context.Request.Query["tl"].ToString());
        context.Response.ContentType = "application/json; charset=utf-8";

        // The game reads up to the next quote and knows no escapes. After an empty answer it asks the protocol above.
        await context.Response.WriteAsync(Json.Text(text) == $"\"{text}\"" ? $"[[[\"{text}\"]]]" : "[]");
        return true;
    }

    string Translate(string text, string language) =>
        settings.Global.Texts.Concat(settings.Country.Texts)
            .FirstOrDefault(line => line.ContainsValue(text))?.In(language) ?? text;
}
