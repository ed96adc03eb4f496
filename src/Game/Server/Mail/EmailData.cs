/// <summary>A mail. The members are named as on the wire.</summary>
public sealed class EmailData
{
    public int id;
    public string title = "", content = "", time_send = "", sent_by = "";

    /// <summary>By the server's clock; empty never expires.</summary>
    public string expire_time = "";
    public EMAIL_TYPE email_type;
    public int is_read, is_claimed;

    /// <summary>JSON: a list of rewards, or a <see cref="ForceSet"/>.</summary>
    public string gift = "";
    public string data_extension = "";

    EmailExtendData? extendData;

    sealed class ForceSet
    {
        public List<GameRewardItem> reward = [];
        public List<HotelEmailData> res = [];
    }

    bool IsForceSet => email_type is EMAIL_TYPE.FORCESET or EMAIL_TYPE.FORCESET_NO_CONFIRM;

    public bool IsListed => email_type != EMAIL_TYPE.FORCESET_NO_CONFIRM && GetEmailExtendData().hide != 1;

    /// <summary>A mail without a readable one has the defaults, which do nothing.</summary>
    public EmailExtendData GetEmailExtendData() =>
        extendData ??= JsonUtils.ReadOrLog<EmailExtendData>(data_extension, "GetEmailExtendData") ?? new();

    public List<GameRewardItem> ParseRewards() =>
        IsForceSet ? ParseForceSet().reward : JsonUtils.ReadOrLog<List<GameRewardItem>>(gift, "Mail") ?? [];

    public List<HotelEmailData> ParseResDatas() => ParseForceSet().res;

    ForceSet ParseForceSet() => JsonUtils.ReadOrLog<ForceSet>(gift, "Mail") ?? new();

    /// <summary>Null if it never expires. A time that cannot be read has passed.</summary>
    public DateTime? TryParseExpireTime() => expire_time == "" ? null : DateTimeUtils.ParseOrMin(expire_time);
}
