/// <summary>What the server answers to a login.</summary>
public sealed class APILoginResult
{
    public int userId;
    public string fullName = "";
    public string allDatas = "";
    public int needPull;
    public int needForcePush;
    public int showChoicePopup;
    public string syncLastTime = "";
    public int needCreateNewDeviceId;
    public int firstLoginCloud;
    public int reloginAsNew;
    public int avatar_id;
    public string avatar_url = "";
    public DateTime serverTime;
    /// <summary>
    /// Null until it is set, whereas the other strings here start empty, so a reader has to allow
    /// for both.
    /// </summary>
    public string? start_version;
}
