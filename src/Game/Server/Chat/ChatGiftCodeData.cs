/// <summary>A gift code that the chat offers. The fields are named as on the wire.</summary>
public sealed class ChatGiftCodeData
{
    public string giftcode = "";
    public string time_from = "", time_to = "";
    public int max_users, used_user;

    /// <summary>1: the player gets to see the code.</summary>
    public int gift_code_type;

    public int ClaimsLeft => max_users - used_user;

    /// <summary>Claims are left and its window is open. A missing time closes the window.</summary>
    public bool IsOnOffer
    {
        get
        {
            var now = TimeUtils.GetStableServerTime();
            return ClaimsLeft > 0 && time_from != ""
                && DateTimeUtils.ParseOrMin(time_from) < now && now < DateTimeUtils.ParseOrMin(time_to);
        }
    }
}
