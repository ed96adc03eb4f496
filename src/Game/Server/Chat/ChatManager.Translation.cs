// Translates messages into the device's language: by a web service, else by the game server.
public static partial class ChatManager
{
    const float TranslationTimeOut = 5;

    /// <summary>Where the translation begins in the service's answer.</summary>
    const int TextStart = 4;

    public static string ChatLanguageSetting => SystemLanguage.Code;

    /// <param name="onTranslated">Gets null if both have failed. It is not called if the web service cannot be reached.</param>
    public static void TranslateText(string text, string from, string to, Action<string?> onTranslated)
    {
        string address = $"{GameSettings.Current.translation}?client=web&sl={from}&tl={to}&dt=t&q={Uri.EscapeDataString(text)}";
        var call = Stage.Current.Http.Get(address, reply =>
        {
            if (reply.Status is not (>= 200 and < 300)) return;
            if (Cut(reply.Text) is { } translation) onTranslated(translation);
            else AskGameServer(new(text, from, to), onTranslated);
        });
        Stage.Current.Lasting.After(TranslationTimeOut, call.Dispose);
    }

    static string? Cut(string answer) =>
        answer.Length > TextStart && answer.IndexOf('"', TextStart) is >= 0 and var end ? answer[TextStart..end] : null;

    static void AskGameServer(APIGetTranslate request, Action<string?> onTranslated) => APIExtensions.SendPostAPI(request,
        reply => onTranslated(reply.IsSucessRequest() ? reply.text : null), (_, _) => onTranslated(null));
}
