/// <summary>The account of this installation. None of it is part of the player's pushed data.</summary>
public static partial class DataLoginUtils
{
    /// <summary>0 before the first login.</summary>
    public static int SyncUserId
    {
        get => Int("SyncUserId");
        set
        {
            Set("SyncUserId", value);
            GameAnalytics.SetAllUserProperty("SERVER_USER_ID", value.ToString());
        }
    }

    /// <summary>0 by device, 1 by social network.</summary>
    public static int SyncLoginType { get => Int("SyncLoginType"); set => Set("SyncLoginType", value); }
    public static string SyncDeviceId { get => Text("SyncDeviceId"); set => Set("SyncDeviceId", value); }
    public static string SyncUserName { get => Text("SyncUserName"); set => Set("SyncUserName", value); }

    public static string SyncFullName
    {
        get => Text("SyncFullName");
        set
        {
            Set("SyncFullName", value);
            GameAnalytics.SetPushProperty("SERVER_FULL_NAME", value);
        }
    }

    /// <summary>-1 is the social network's picture.</summary>
    public static int AvatarId { get => Int("AvatarId"); set => Set("AvatarId", value); }
    public static string SyncLastTime { get => Text("SyncLastTime"); set => Set("SyncLastTime", value); }

    /// <summary>1: the next push carries everything.</summary>
    public static int SyncAllDatas { get => Int("SyncAllData"); set => Set("SyncAllData", value); }

    /// <summary>1: the next push carries everything and wins over the server's copy.</summary>
    public static int SyncForceLastDeviceId { get => Int("SyncForceLastDeviceId"); set => Set("SyncForceLastDeviceId", value); }

    public static string SocialId { get => Text("SocialId"); set => Set("SocialId", value); }
    public static string SocialName { get => Text("SocialName"); set => Set("SocialName", value); }
    public static string SocialEmail { get => Text("SocialEmail"); set => Set("SocialEmail", value); }
    public static string SocialAvatarUrl { get => Text("SocialAvatarUrl"); set => Set("SocialAvatarUrl", value); }

    /// <summary>Opens the player's account, so it stays with the social network and is never stored here.</summary>
    public static string SocialToken => Stage.Current.Options.SocialLogin.AccessToken;

    public static string PlayerCountry { get => TextOr("country", "United States"); set => Set("country", value); }
    public static string PlayerCountryCode { get => TextOr("countryCode", "US"); set => Set("countryCode", value); }
    public static string PlayerCity { get => Text("player_city"); set => Set("player_city", value); }
    public static string PlayerTimeZone { get => Text("player_time_zone"); set => Set("player_time_zone", value); }
    public static string PlayerTimeOffset { get => Text("player_time_offset"); set => Set("player_time_offset", value); }

    /// <summary>By what the server knows the account: the social network's id or this device.</summary>
    public static string GetUserName() => SyncLoginType == 1 ? SocialId : GetDeviceID();

    /// <summary>Who this device is to the server. It outlasts a wipe, so that a logout makes no new account.</summary>
    public static string GetDeviceID()
    {
        if (SyncDeviceId == "") SyncDeviceId = MachineId.Get();
        return SyncDeviceId;
    }

    /// <summary>For a server that wants this device to begin anew; until the next wipe.</summary>
    public static void CreateNewDeviceID() => SyncDeviceId = MachineId.New();

    static int Int(string key) => PlayerPrefsManager.GetInt(key);
    static string Text(string key) => PlayerPrefsManager.GetString(key);
    static string TextOr(string key, string fallback) => Text(key) is { Length: > 0 } text ? text : fallback;
    static void Set(string key, int value) => PlayerPrefsManager.SetInt(key, value);
    static void Set(string key, string value) => PlayerPrefsManager.SetString(key, value);
}
