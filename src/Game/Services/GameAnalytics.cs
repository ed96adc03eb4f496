using GamePlay;

/// <summary>Every report of how the game is played goes through here.</summary>
public static class GameAnalytics
{
    /// <summary>Without parameters nothing is sent; use the other form for a bare event.</summary>
    public static void TrackEvent(string eventName, Dictionary<string, object>? anayticDatas)
    {
        if (anayticDatas is { Count: > 0 }) Send(eventName, anayticDatas);
    }

    public static void TrackEvent(string eventName) => Send(eventName, []);

    static void Send(string eventName, Dictionary<string, object> parameters)
    {
        parameters["is_test"] = "0";
        Stage.Current.Options.Analytics.Track(eventName, parameters);
    }

    public static void SetAllUserProperty(string property, string value) => Stage.Current.Options.Analytics.SetProperty(property, value);
    public static void SetAnalyticsProperty(string property, string value) => Stage.Current.Options.Analytics.SetProperty(property, value);

    /// <summary>Region, hotel and level, like "001_002_005".</summary>
    public static string GetLevelFormat() =>
        $"{GamePlayManager.currentRegion:000}_{GamePlayManager.currentHotel:000}_{GamePlayManager.currentLevel:000}";

    /// <summary>Where and why the player pays, for the wallet's reports.</summary>
    public static Dictionary<string, object> Purchase(string changeType) => new()
    {
        ["change_type"] = changeType,
        ["location"] = GetTrackingLocation(),
        ["hotel"] = GamePlayManager.currentHotel,
        ["level_format"] = GetLevelFormat(),
    };

    /// <summary>"Free", or "Pur" and the money spent.</summary>
    public static string GetUserType() => DataManager.Get().currency.TotalMoneySpent is > 0 and var spent ? $"Pur{Math.Round(spent)}" : "Free";

    public static string GetTrackingLocation() => GameUtils.InSceneGamePlay() ? "GamePlay" : "Map";
}
