/// <summary>A gift code that the chat offers. The members are named as on the wire.</summary>
public sealed class ChatGiftCodeData
{
    public string? reward;
    public string? time_to;
    public string? giftcode;
    public int max_users;
    public int used_user;
    public string? time_from;
    public string? event_code;
    public int gift_code_type;
}
