using Lobbyhop.Host.Device;

// Sends events and user properties to the analytics service.
public sealed partial class RemoteServicesController
{
    /// <summary>Integers and doubles are sent as numbers, everything else as text. A null value drops the event.</summary>
    public static void TrackEvent(string eventName, Dictionary<string, object> paramList)
    {
        paramList["is_test"] = "0";
        if (paramList.ContainsValue(null!)) return;
        LogEvent(eventName, paramList.ToDictionary(static p => p.Key, static p => p.Value is int or double ? p.Value : $"{p.Value}"));
    }

    /// <summary>Sends the parameters as they are.</summary>
    public static void LogEvent(string eventName, Dictionary<string, object> parameters) =>
        CallAnalytics(service => service.Track(eventName, parameters));

    public static void SetUserProperty(string pName, string property) => CallAnalytics(service => service.SetProperty(pName, property));

    /// <summary>Reports are sent in the middle of purchases and level ends, so a failing service must not throw at its caller.</summary>
    internal static void CallAnalytics(Action<IAnalytics> call)
    {
        try
        {
            call(Stage.Current.Options.Analytics);
        }
        catch (Exception e)
        {
            Log.Info($"An analytics report was dropped: {e.Message}");
        }
    }
}
