/*
 * Keeps the messages in the table chat_messages and the listeners in memory, as pairs of room and
 * socket. Post takes in a new message: it inserts the row, trims the room's history and calls
 * Announce, which turns the message into its wire form and broadcasts it to the room's members. A
 * changed request for hearts goes to Announce directly, without a new row.
 */
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The rooms' messages and who is listening. Use it only inside a transaction.</summary>
sealed class ChatRooms(ServerContext server, ChatSettings settings)
{
    public const string Global = "global";
    const string CountryPrefix = "country_";

    /// <summary>
    /// A socket may be in several rooms; joining one twice leaves a single entry.
    /// </summary>
    readonly HashSet<(string Room, SocketIoSession Socket)> members = [];

    /// <summary>The rooms that somebody has joined.</summary>
    public IEnumerable<string> Occupied => members.Select(m => m.Room).Distinct();

    public static string OfCountry(string code) => CountryPrefix + code;

    /// <summary>Null for the global room.</summary>
    public static string? CountryOf(string room) => room.StartsWith(CountryPrefix) ? room[CountryPrefix.Length..] : null;

    /// <summary>
    /// Any name other than Global counts as a country room.
    /// </summary>
    public static string TypeOf(string room) => room == Global ? "global" : "country";

    public void Join(string room, SocketIoSession socket) => members.Add((room, socket));
    public void Leave(string room, SocketIoSession socket) => members.Remove((room, socket));
    public void LeaveAll(SocketIoSession socket) => members.RemoveWhere(m => m.Socket == socket);
    public bool IsIn(string room, SocketIoSession socket) => members.Contains((room, socket));

    public void Broadcast(string room, string eventName, object data)
    {
        // With no members in the room nothing is sent. Emit must not lead to a Join, since adding
        // to the set during the loop makes the enumeration throw.
        foreach (var member in members.Where(m => m.Room == room)) member.Socket.Emit(eventName, Reply.Ok(data));
    }

    /// <summary>Oldest first.</summary>
    public List<ChatMessage> History(string room) =>
        server.Database.Query<ChatMessage>("SELECT * FROM chat_messages WHERE room = @room ORDER BY id", new { room });

    /// <summary>Stores the message, tells the room, and returns it with its id.</summary>
    public ChatMessage Post(ChatMessage message)
    {
        // RETURNING * replaces the argument by the stored row, with the id that clients need to
        // name a request. The delete after it skips the newest settings.History texts and stickers
        // of the room: if 50 are kept, the 51st newest goes.
        message = server.Database.Find<ChatMessage>("""
            INSERT INTO chat_messages (room, sender, kind, text, sticker_category, sticker, sent)
            VALUES (@Room, @Sender, @Kind, @Text, @StickerCategory, @Sticker, @Sent) RETURNING *
            """, message)!;

        // Requests for hearts stay until they expire.
        server.Database.Execute("""
            DELETE FROM chat_messages WHERE id IN (
                SELECT id FROM chat_messages WHERE room = @Room AND kind != @HeartRequest ORDER BY id DESC LIMIT -1 OFFSET @History)
            """, new { message.Room, MessageKind.HeartRequest, settings.History });
        Announce(message);
        return message;
    }

    /// <summary>Tells the room of a new or changed message.</summary>
    public void Announce(ChatMessage message) => Broadcast(message.Room,
        message.Kind == MessageKind.HeartRequest ? "chat_has_request_change_result" : "chat_message_to_topic_result", ToWire(message));

    public JObject ToWire(ChatMessage message)
    {
        // Looked up on each call rather than stored with the message; an unknown sender gets a
        // blank name and avatar 0.
        var sender = server.FindPlayer(message.Sender);
        return JObject.FromObject(new
        {
            request_id = message.Id,
            request_type = (int)message.Kind,
            type = TypeOf(message.Room),
            name = message.Room,
            user_id = message.Sender,
            fullname = sender?.FullName ?? "",
            avatar_id = sender?.AvatarId ?? 0,
            avatar_url = sender?.AvatarUrl ?? "",
            msg = message.Text,
            sticker_cate = message.StickerCategory,
            sticker_id = message.Sticker,
            time_request = message.Sent.ToWire(),
            time_expired = message.Kind == MessageKind.HeartRequest ? settings.ExpiryOf(message).ToWire() : "",
            accepted_number = message.HelperIds.Length,
            accepted_users = Json.Text(message.HelperIds.Select(id => $"{id}")),
        });
    }
}
