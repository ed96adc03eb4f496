/// <summary>A chat message: text, sticker or a request for hearts. The members are named as on the wire.</summary>
public sealed class MsgChatData
{
    public string? translated_msg;
    public string? msg;
    public int user_id;
    public string? fullname;
    public int avatar_id;
    public string? avatar_url;
    public int request_id;
    public int object_type;
    public int request_type;
    public int request_number;
    public int accepted_number;
    public string? time_request;
    public string? time_expired;
    public string? accepted_users;
    public int sticker_cate;
    public int sticker_id;
    public int msg_error;
    public bool is_translated;
    public string? name;
    public string? type;
}
