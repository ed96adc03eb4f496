/// <summary>A chat message: text, sticker or a request for hearts. The fields are named as on the wire.</summary>
public sealed class MsgChatData
{
    /// <summary>The values of <see cref="request_type"/>.</summary>
    public const int Text = -1, HeartRequest = 0, Sticker = 1;

    public const int MostHelpers = 3;

    /// <summary>The message's id.</summary>
    public int request_id;
    public int request_type;

    /// <summary>The room's type and id.</summary>
    public string type = "", name = "";

    public int user_id;
    public string fullname = "";
    public int avatar_id;
    public string avatar_url = "";

    /// <summary>In a refused help: the term of the reason.</summary>
    public string msg = "";
    public int sticker_cate, sticker_id;
    public string time_request = "", time_expired = "";
    public int accepted_number;

    /// <summary>JSON: the helpers' user ids as strings.</summary>
    public string accepted_users = "";

    // Set on this device.
    public int msg_error;
    public string translated_msg = "";
    public bool is_translated;

    public bool IsMine => user_id == DataLoginUtils.SyncUserId;
    public bool IsExample => sticker_cate == ChatManager.CHAT_DEFAULT_STICKER_EXAMPLE_MSG;

    public bool CanHelp =>
        accepted_number < MostHelpers && !IsMine && !IsExpiredMsg() && !ParseAcceptedUsers().Contains($"{DataLoginUtils.SyncUserId}");

    public string GetFullName() => IsMine ? DataLoginUtils.SyncFullName : fullname;
    public DateTime GetTimeRequest() => DateTimeUtils.ParseOrMin(time_request);

    /// <summary>Also without an expiry time.</summary>
    public bool IsExpiredMsg() => DateTimeUtils.ParseOrMin(time_expired) <= TimeUtils.GetStableServerTime();

    public List<string> ParseAcceptedUsers() => JsonUtils.ReadOrLog<List<string>>(accepted_users, "Chat") ?? [];
}
