/// <summary>The server has switched the chat off.</summary>
public struct ChatGetTopicEvent
{
    public bool is_disable;
}

/// <summary>The current messages of a room.</summary>
public struct ChatGetCurrentMsgEvent
{
    public List<MsgChatData> data;
    public string type;
    public string? name;
}

/// <summary>A new message, or a changed one.</summary>
public struct ChatNewMsgEvent
{
    public MsgChatData data;
    public string? topic_type;
}

public struct ChatHasRequestRemoveEvent
{
    public List<int> listRemoveIds;
    public string? type;
}

/// <summary>The answer to the player's help with hearts.</summary>
public struct ChatAcceptItemEvent
{
    public MsgChatData data;
}

public struct ChatGetGiftCodeEvent
{
    public ChatGiftCodeData? giftCodeData;
}

public struct ChatCheckGiftCodeEvent
{
    public bool canClaim;
}

/// <summary>When the player may ask for hearts again.</summary>
public struct ChatGetTimeEvent
{
    public DateTime timeAskHeart;
    public DateTime timeServer;
}
