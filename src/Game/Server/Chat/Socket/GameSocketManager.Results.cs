// What the server sends once the rooms are known.
public sealed partial class GameSocketManager
{
    /// <summary>
    /// Called from OnChatGetTopicResult once the chat is known to be enabled. Events registered
    /// with OnSuccess or OnMessage are dropped if refused; those with plain On reach their handler
    /// whatever the status.
    /// </summary>
    void SubscribeEvent()
    {
        // Joining a room leads straight to fetching its messages, for both rooms.
        OnSuccess("chat_join_topic_result", result => EmitGetCurrentMsg(new(result["type"], result["name"])));
        OnSuccess("chat_get_current_message_result", OnGetCurrentMsgResult);
        OnSuccess("chat_user_request_time_result", OnChatRequestTimeResult);
        OnSuccess("chat_get_free_giftcode_result", OnGetGiftCodeResult);
        OnMessage("chat_message_to_topic_result", OnChatSendMsgResult);
        OnMessage("chat_has_request_change_result", OnChatHasRequestChangeResult);
        OnMessage("chat_send_request_heart_result", OnSendAskHeartResult);
        // Plain On, because a refused help must reach the handler too: the player is shown the
        // reason.
        On("chat_accept_request_heart_result", OnAcceptHeartResult);
        On("chat_check_free_giftcode_result",
            result => EventManager.Fire(new ChatCheckGiftCodeEvent { canClaim = result["can_claim"] == "1" }));
        On("chat_has_request_remove_result", OnChatHasRequestRemoveResult);
        On("chat_leave_room_result", static _ => Log.Info("OnLeaveRoomResult"));
    }

    /// <summary>
    /// Handlers get only successful results that could be read as a message, so they need no null
    /// check.
    /// </summary>
    void OnMessage(string eventName, Action<MsgChatData> handler) => OnSuccess(eventName, result =>
    {
        if (result.Read<MsgChatData>() is { } message) handler(message);
    });

    /// <summary>
    /// A missing or unreadable list becomes an empty one, which clears that room's list in UIChat.
    /// </summary>
    static void OnGetCurrentMsgResult(GameSocketResultBase result) =>
        EventManager.Fire(new ChatGetCurrentMsgEvent { data = result.Read<List<MsgChatData>>("msgs") ?? [], type = result["type"] });

    static void OnChatRequestTimeResult(GameSocketResultBase result) => EventManager.Fire(new ChatGetTimeEvent
    {
        timeAskHeart = DateTimeUtils.ParseOrMin(result["heart"]),
        timeServer = DateTimeUtils.ParseOrMin(result["time_server"]),
    });

    /// <summary>
    /// The event is fired without a code as well, so that listeners learn that there is no gift.
    /// Whether an existing code can be claimed follows separately in ChatCheckGiftCodeEvent.
    /// </summary>
    void OnGetGiftCodeResult(GameSocketResultBase result)
    {
        var code = result.Read<ChatGiftCodeData>();
        if (code != null) EmitCheckGiftCode(code.giftcode);
        EventManager.Fire(new ChatGetGiftCodeEvent { giftCodeData = code });
    }

    /// <summary>The server sends every message back to its sender too, which proves that it has arrived.</summary>
    static void OnChatSendMsgResult(MsgChatData message)
    {
        if (message.IsMine) ChapterManager.CountChatSendMsg();
        EventManager.Fire(new ChatNewMsgEvent { data = message });
        // Category and sticker are joined into one number: category 2 with sticker 7 gives 207.
        // The numbers stay distinct only while sticker ids are below 100.
        if (message.request_type == MsgChatData.Sticker) Report("Chat_Sticker", message, message.sticker_cate * 100 + message.sticker_id);
        // A typed text passes null, and Report then leaves item_id out.
        if (message.request_type == MsgChatData.Text) Report("Chat_Text_Example", message, message.IsExample ? message.sticker_id : null);
    }

    /// <summary>The hearts for the player's own request come by mail.</summary>
    static void OnChatHasRequestChangeResult(MsgChatData request)
    {
        // A changed request is fired as a new message; UIChat finds the earlier one by its id and
        // replaces it.
        EventManager.Fire(new ChatNewMsgEvent { data = request });
        if (request.IsMine) EmailManager.CheckHasNewMail();
    }

    void OnSendAskHeartResult(MsgChatData request)
    {
        ChapterManager.CountChatAskHeart();
        // Asks for the time of the next permitted request; the answer becomes ChatGetTimeEvent,
        // which starts the countdown on the heart button.
        EmitChatRequestTime(new(request.type, request.name));
        Report("Chat_Ask_Heart", request);
    }

    static void OnAcceptHeartResult(GameSocketResultBase result)
    {
        if (result.Read<MsgChatData>() is not { } request) return;
        // Set here from the envelope's status, since UIChat sees only the message: 1 shows the
        // reason in msg, 0 plays the row's animation.
        request.msg_error = result.IsSuccess ? 0 : 1;
        if (result.IsSuccess)
        {
            ChapterManager.CountChatSendHeart();
            // The helper's reward is granted only on success and before the event is fired.
            var rewards = TableManager.Instance.tableChat.reward_accept_heart;
            GameUtils.SaveListGameRewardItem(rewards, raiseEvent: true, new() { ["change_type"] = "CHAT_ACCEPT_HEART" });
            Report("Chat_Accept_Heart", request);
        }
        EventManager.Fire(new ChatAcceptItemEvent { data = request });
    }

    /// <summary>
    /// A missing list becomes an empty one, which removes nothing.
    /// </summary>
    static void OnChatHasRequestRemoveResult(GameSocketResultBase result) =>
        EventManager.Fire(new ChatHasRequestRemoveEvent { listRemoveIds = result.Read<List<int>>("list") ?? [] });

    static void Report(string eventName, MsgChatData message, int? itemId = null)
    {
        var report = new Dictionary<string, object> { ["type"] = message.type, ["name"] = message.name };
        if (itemId != null) report["item_id"] = $"{itemId}";
        GameAnalytics.TrackEvent(eventName, report);
    }
}
