/*
 * Carries one row of chat_messages, be it a text, a sticker or a request for hearts.
 */
using Newtonsoft.Json;

namespace Lobbyhop.LocalServices;

sealed record ChatMessage
{
    public int Id { get; init; }
    public string Room { get; init; } = "";
    public int Sender { get; init; }
    public MessageKind Kind { get; init; }
    public string Text { get; init; } = "";
    public int StickerCategory { get; init; }
    public int Sticker { get; init; }
    public DateTime Sent { get; init; }

    /// <summary>As stored; see <see cref="HelperIds"/>.</summary>
    public string Helpers { get; init; } = "[]";

    /// <summary>
    /// Parses the JSON anew on each read: "[3,7]" gives two ids, "[]" none.
    /// </summary>
    public int[] HelperIds => JsonConvert.DeserializeObject<int[]>(Helpers)!;
}
