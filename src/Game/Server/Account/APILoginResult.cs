using Newtonsoft.Json;

/// <summary>What the server answers to a login.</summary>
public sealed class APILoginResult : APIResultBase
{
    [JsonProperty("user_id")] public int userId;
    [JsonProperty("fullname")] public string fullName = "";

    /// <summary>The server's copy of the player's data.</summary>
    [JsonProperty("all_data")] public string allDatas = "";

    /// <summary>1: take the copy.</summary>
    [JsonProperty("need_pull")] public int needPull;

    /// <summary>1: the server wants everything.</summary>
    [JsonProperty("need_force_push")] public int needForcePush;

    /// <summary>1: the copy and the data here differ, and somebody has to choose.</summary>
    [JsonProperty("show_choice_popup")] public int showChoicePopup;
    [JsonProperty("sync_last_time")] public string syncLastTime = "";
    [JsonProperty("need_create_new_device")] public int needCreateNewDeviceId;
    [JsonProperty("is_first_login_cloud")] public int firstLoginCloud;
    [JsonProperty("relogin_cloud_as_new")] public int reloginAsNew;
    public int avatar_id;
    public string avatar_url = "";
    public string start_version = "";
    [JsonProperty("server_time")] string time = "";

    /// <summary>UTC.</summary>
    public DateTime serverTime { get; private set; } = Stage.Current.Clock.DeviceNow.ToUniversalTime();

    /// <summary>User 0 is nobody: with that id stored, the next login would pull an older save unasked.</summary>
    public override bool IsSucessRequest() => base.IsSucessRequest() && userId > 0;

    protected override void ReadData()
    {
        if (dataResponse == null) return;
        JsonUtils.Fill(this, dataResponse);
        var sent = serverTime;
        if (DateTimeUtils.TryParseExact(time, ref sent)) serverTime = sent;
    }
}
