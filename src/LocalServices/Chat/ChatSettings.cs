namespace Lobbyhop.LocalServices;

/// <summary>The content of chat.json.</summary>
/// <param name="History">Texts and stickers that a room keeps.</param>
/// <param name="RequestHours">How long a request for hearts lasts; the player may ask again when it has expired.</param>
/// <param name="HelpAfterSeconds">When made-up players give a request its first, second and third heart, if nobody else has.</param>
/// <param name="Languages">Of the country rooms, by country code; all others speak English.</param>
sealed record ChatSettings(
    int History, int RequestHours, int[] HelpAfterSeconds, Dictionary<string, string> Languages, ChatScript Global, ChatScript Country)
{
    public DateTime ExpiryOf(ChatMessage request) => request.Sent.AddHours(RequestHours);
}
