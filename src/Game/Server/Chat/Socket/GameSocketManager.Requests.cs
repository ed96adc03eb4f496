// What the game sends. Each request has one argument: a string that holds JSON.
public sealed partial class GameSocketManager
{
    public void EmitGetCurrentMsg(ChatRoom room) => EmitForRoom("chat_get_current_message", room);
    public void EmitChatRequestTime(ChatRoom room) => EmitForRoom("chat_user_request_time", room);
    /// <summary>
    /// The exception among the requests: it goes out by name alone, without JSON.
    /// </summary>
    public void EmitGetGiftCode() => gameSocket?.Emit("chat_get_free_giftcode");
    public void EmitSendAskHeart(ChatRoom room) => Emit("chat_send_request_heart", new { type = room.Type, name = room.Id });

    /// <summary>
    /// The room is taken from the request itself, not from the tab that is open.
    /// </summary>
    public void EmitAccceptHeart(MsgChatData request) =>
        Emit("chat_accept_request_heart", new { request.type, request.name, request.request_id });

    public void EmitSendNewMsg(ChatRoom room, string msg) => EmitMessage(room, MsgChatData.Text, ("msg", msg));

    /// <summary>
    /// An example travels as a text. The marker in sticker_cate is what MsgChatData.IsExample tests
    /// later, and sticker_id carries the example's id, not a sticker's.
    /// </summary>
    public void EmitSendNewExampleMsg(ChatRoom room, string msg, int id) => EmitMessage(room, MsgChatData.Text,
        ("msg", msg), ("sticker_cate", ChatManager.CHAT_DEFAULT_STICKER_EXAMPLE_MSG), ("sticker_id", id));

    public void EmitSendNewStickerMsg(ChatRoom room, int category, int id) =>
        EmitMessage(room, MsgChatData.Sticker, ("sticker_id", id), ("sticker_cate", category));

    void EmitChatGetTopics() => Emit("chat_get_topics", new { country = DataLoginUtils.PlayerCountryCode });
    void EmitChatJoinTopic(ChatRoom room) => EmitForRoom("chat_join_topic", room);
    /// <summary>
    /// The answer arrives as ChatCheckGiftCodeEvent.
    /// </summary>
    void EmitCheckGiftCode(string giftcode) => Emit("chat_check_free_giftcode", new { giftcode });

    /// <summary>
    /// Adds the sender and the room to the content. The keys must match the field names of
    /// MsgChatData, as which the message comes back.
    /// </summary>
    void EmitMessage(ChatRoom room, int kind, params (string Name, object Value)[] content)
    {
        var message = new Dictionary<string, object>
        {
            ["type"] = room.Type,
            ["name"] = room.Id,
            ["request_type"] = kind,
            ["user_id"] = DataLoginUtils.SyncUserId,
            ["fullname"] = DataLoginUtils.SyncFullName,
            ["avatar_id"] = DataLoginUtils.AvatarId,
            ["avatar_url"] = DataLoginUtils.SocialAvatarUrl,
        };
        // Written last, so a pair with the name of a common key would replace that key's value.
        foreach (var (name, value) in content) message[name] = value;
        Emit("chat_message_to_topic", message);
    }

    void EmitForRoom(string eventName, ChatRoom room) => Emit(eventName, new { name = room.Id, type = room.Type });

    /// <summary>
    /// Before the first Init there is no socket and the request is dropped silently, so senders
    /// that must tell the player call RequireConnection first.
    /// </summary>
    void Emit(string eventName, object argument) => gameSocket?.Emit(eventName, JsonUtils.SerializeObject(argument));
}
