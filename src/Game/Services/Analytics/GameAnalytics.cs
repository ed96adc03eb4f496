using GamePlay;

/// <summary>Every report of how the game is played goes through here.</summary>
public static class GameAnalytics
{
    public const string track_location = "location", track_change_type = "change_type";
    const string AdsCountKey = "ADS_COUNT";

    /// <summary>Without parameters nothing is sent; use the other form for a bare event.</summary>
    public static void TrackEvent(string eventName, Dictionary<string, object>? anayticDatas)
    {
        if (anayticDatas is { Count: > 0 }) Send(eventName, anayticDatas);
    }

    public static void TrackEvent(string eventName) => Send(eventName, []);

    /// <summary>Sends the event with the current level and how often it was lost.</summary>
    public static void TrackEventGamePlayOld(string eventName, Dictionary<string, object>? paramList = null)
    {
        paramList ??= [];
        AddLevel(paramList, static number => number);
        paramList["lose_times"] = LevelReport.TimesLost.ToString();
        Send(eventName, paramList);
    }

    /// <summary>Sends an event like "LVL01_02_0005Win", for a hotel's first levels and then for every tenth.</summary>
    public static void TrackEventGamePlay(string eventName, Dictionary<string, object>? paramList = null)
    {
        int level = GamePlayManager.currentLevel, firstSampled = GamePlayManager.currentHotel == 1 ? 16 : 6;
        if (level > 80 || (level >= firstSampled && level % 10 != 0)) return;
        paramList ??= [];
        AddLevel(paramList, static number => number.ToString());
        Send("LVL" + GetLevelFormatNew() + eventName, paramList);
    }

    static void AddLevel(Dictionary<string, object> parameters, Func<int, object> format)
    {
        parameters["region"] = format(GamePlayManager.currentRegion);
        parameters["hotel"] = format(GamePlayManager.currentHotel);
        parameters["level"] = format(GamePlayManager.currentLevel);
        parameters["level_format"] = GetLevelFormat();
    }

    static void Send(string eventName, Dictionary<string, object> parameters)
    {
        RemoteServicesController.TrackEvent(eventName, parameters);
        AttributionController.TrackingAutoEvent(eventName);
    }

    public static void SetAnalyticsProperty(string property, string value) => RemoteServicesController.SetUserProperty(property, value);
    public static void SetPushProperty(string property, string value) => PushController.SendTag(property, value);

    public static void SetAllUserProperty(string property, string value)
    {
        SetAnalyticsProperty(property, value);
        SetPushProperty(property, value);
    }

    public static void SetLastLevelPlayed() => SetAllUserProperty("LAST_LEVEL_PLAYED", GetLevelFormat());
    public static void SetLastLevelWin() => SetAnalyticsProperty("LAST_LEVEL_WIN", GetLevelFormat());
    public static void SetLastLevelLose() => SetAnalyticsProperty("LAST_LEVEL_LOSE", GetLevelFormat());
    public static void SetTotalStar() => SetAllUserProperty("TOTAL_STAR", GameUtils.GetTotalStars().ToString());

    /// <summary>Counts a rewarded video that was started on this device.</summary>
    public static void SetCountAds()
    {
        int count = PlayerPrefsManager.GetInt(AdsCountKey) + 1;
        PlayerPrefsManager.SetInt(AdsCountKey, count);
        SetAllUserProperty("TOTAL_ADS", count.ToString());
    }

    /// <summary>Region, hotel and level, like "001_002_005".</summary>
    public static string GetLevelFormat() =>
        $"{GamePlayManager.currentRegion:000}_{GamePlayManager.currentHotel:000}_{GamePlayManager.currentLevel:000}";

    /// <summary>The same for event names, like "01_02_0005".</summary>
    public static string GetLevelFormatNew() =>
        $"{GamePlayManager.currentRegion:00}_{GamePlayManager.currentHotel:00}_{GamePlayManager.currentLevel:0000}";

    public static string GetListPopupParams() => "[]";

    /// <summary>Where and why the player pays, for the wallet's reports.</summary>
    public static Dictionary<string, object> Purchase(TRACK_EVENT_NAME changeType) => Purchase(changeType.ToString());

    public static Dictionary<string, object> Purchase(string changeType) => new()
    {
        [track_change_type] = changeType,
        [track_location] = GetTrackingLocation(),
        ["hotel"] = GamePlayManager.currentHotel,
        ["level_format"] = GetLevelFormat(),
    };

    /// <summary>"Free", or "Pur" and the money spent.</summary>
    public static string GetUserType() =>
        DataManager.Get().currency.TotalMoneySpent is > 0 and var spent ? $"Pur{Math.Round(spent)}" : "Free";

    public static string GetTrackingLocation() =>
        GameUtils.InSceneGamePlay() ? nameof(TrackingLocation.GamePlay) : nameof(TrackingLocation.Map);
}
