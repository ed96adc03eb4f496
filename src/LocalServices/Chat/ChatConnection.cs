/*
 * Turns the events of one socket into calls on the shared chat and sends each reply back under the
 * event's name plus "_result". The listener methods run their work in a database transaction, as
 * ChatRooms requires. A client logs in first, asks for the topics, which fixes the country room it
 * may enter, and then joins a room. The logged-in account and that country room are kept here,
 * while memberships live in ChatRooms.
 */
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The chat's protocol on one socket. Who speaks is whoever logged in on the socket, whatever a message claims.</summary>
sealed class ChatConnection(ChatService chat, SocketIoSession socket) : ISocketListener
{
    const int LongestText = 299;

    Account? player;
    string? countryRoom;

    public void OnTick() => chat.Server.Database.InTransaction(() => chat.CatchUp());

    public void OnClosed() => chat.Server.Database.InTransaction(LogOut);

    public void OnEvent(string name, JToken? argument) => chat.Server.Database.InTransaction(() =>
    {
        // Runs first so that the handler sees the present state: expired requests for hearts are
        // gone and due lines of occupied rooms are stored.
        chat.CatchUp();
        if (Handle(name, new(argument)) is { } reply) socket.Emit(name + "_result", reply);
    });

    /// <summary>Null where no answer is due.</summary>
    JObject? Handle(string name, ChatRequest request)
    {
        if (name == "user_connect_socket") return LogIn(request);
        if (player == null) return Reply.Refused();
        string room = request["name"];
        // The order of the arms matters: those above the IsIn guard work without membership, those
        // below it only for a room that the socket has joined.
        return name switch
        {
            "user_disconnect_socket" => Disconnect(),
            "chat_get_topics" => Topics(request["country"]),
            "chat_join_topic" => Join(room),
            "chat_get_free_giftcode" => Reply.Ok(chat.GiftCodes.ChatOffer()),
            "chat_check_free_giftcode" => Reply.Ok(new { can_claim = chat.GiftCodes.CanClaim(player, request["giftcode"]) ? 1 : 0 }),
            _ when !chat.Rooms.IsIn(room, socket) => Reply.Refused(),
            "chat_leave_room" => Leave(room),
            "chat_get_current_message" => History(room),
            "chat_user_request_time" => RequestTime(player),
            "chat_message_to_topic" => Post(player, room, request),
            "chat_send_request_heart" => chat.Hearts.Ask(player, room) is { } asked ? Reply.Ok(chat.Rooms.ToWire(asked)) : Reply.Refused(),
            "chat_accept_request_heart" => Help(player, room, request.Number("request_id")),
            _ => Reply.Refused(),
        };
    }

    JObject LogIn(ChatRequest request)
    {
        // Comes before the look-up, so a failed login also ends the earlier one and its room
        // memberships.
        LogOut();
        player = chat.Server.Accounts.FindLoggedIn(request.Number("user_id"), request["device_id"]);
        return player == null ? Reply.Refused() : Reply.Ok();
    }

    void LogOut()
    {
        player = null;
        chat.Rooms.LeaveAll(socket);
    }

    JObject? Disconnect()
    {
        LogOut();
        return null;
    }

    JObject Topics(string country)
    {
        // Only two ASCII letters pass: "fr" leads to "country_FR", while "" or "F1" leads to the
        // US room.
        if (country.Length != 2 || !country.All(char.IsAsciiLetter)) country = "US";
        countryRoom = ChatRooms.OfCountry(country.ToUpperInvariant());
        return Reply.Ok(new { global = ChatRooms.Global, country = countryRoom, is_disable = 0 });
    }

    JObject Join(string room)
    {
        if (room != ChatRooms.Global && room != countryRoom) return Reply.Refused();
        // Fills the room before the socket is a member, so the new lines reach it through the
        // history and not as a burst of messages.
        chat.CatchUp(room);
        chat.Rooms.Join(room, socket);

        // The map may have asked for it before the socket was ready.
        if (room == ChatRooms.Global) socket.Emit("chat_get_free_giftcode_result", Reply.Ok(chat.GiftCodes.ChatOffer()));
        return Reply.Ok(new { name = room, type = ChatRooms.TypeOf(room) });
    }

    JObject Leave(string room)
    {
        chat.Rooms.Leave(room, socket);
        return Reply.Ok();
    }

    JObject History(string room) =>
        Reply.Ok(new { type = ChatRooms.TypeOf(room), msgs = Json.Text(chat.Rooms.History(room).Select(chat.Rooms.ToWire)) });

    JObject RequestTime(Account asker) =>
        Reply.Ok(new { time_server = chat.Server.Clock.Now().ToWire(), heart = chat.Hearts.NextTime(asker)?.ToWire() ?? "" });

    /// <summary>The sender gets an accepted message like everybody else in the room.</summary>
    JObject? Post(Account sender, string room, ChatRequest request)
    {
        var kind = (MessageKind)request.Number("request_type");
        string text = kind == MessageKind.Text ? request["msg"].ReplaceLineEndings(" ") : "";
        // A request for hearts has empty text here and is refused, as is a missing request_type,
        // which reads as 0; hearts are asked for through Hearts.Ask, which enforces the wait. A
        // text of 299 characters passes, one of 300 does not.
        if (kind != MessageKind.Sticker && (string.IsNullOrWhiteSpace(text) || text.Length > LongestText)) return Reply.Refused();
        chat.Rooms.Post(new()
        {
            Room = room,
            Sender = sender.Id,
            Kind = kind,
            Text = text,
            StickerCategory = request.Number("sticker_cate"),
            Sticker = request.Number("sticker_id"),
            Sent = chat.Server.Clock.Now(),
        });
        return null;
    }

    JObject Help(Account helper, string room, int id)
    {
        var request = chat.Hearts.Find(room, id);
        // Refusal also covers a request that was not found, so request is not null below.
        if (HeartRequests.Refusal(request, helper) is { } term) return Reply.Refused(new { request_id = id, msg = term });
        return Reply.Ok(chat.Rooms.ToWire(chat.Hearts.Help(request!, chat.Server.Accounts.Find(helper.Id)!)));
    }
}
