/*
 * Sends events, purchases and ad revenue to the attribution service, and takes its campaign data
 * back into analytics. Start registers the app token together with attributionChangedDelegate,
 * which the service calls with what it found. In the other direction the tracking methods build
 * their parameters and pass them to Send, which reaches the service through
 * RemoteServicesController. GameAnalytics also offers its events to TrackingAutoEvent, where a
 * table decides which go on.
 */
using Lobbyhop.Host.Device;

/// <summary>Tells the attribution service what a player does and pays, and analytics which campaign brought them.</summary>
public static class AttributionController
{
    const string Currency = "USD";

    public static AttributionSettings Tokens => GameSettings.Current.attribution;

    public static void Start() => RemoteServicesController.CallAnalytics(static service =>
        service.StartAttribution(Tokens.appToken, attributionChangedDelegate));

    /// <summary>Passes an analytics event on if the first table row of that name says so.</summary>
    public static void TrackingAutoEvent(string analyticsEvent)
    {
        var row = TableManager.Instance.tableEventTracking.configs.Find(r => r.analytics_event == analyticsEvent);
        // The pattern also covers a missing row. If the first of two rows with the same name has 0
        // and the second 1, nothing is sent. TrackEvent goes straight to the service and not back
        // through GameAnalytics, so this cannot loop.
        if (row is { enable_track: 1 }) TrackEvent(row.attribution_event);
    }

    public static void TrackEvent(string eventName) => Send(eventName, []);

    /// <summary>
    /// The price is rounded after widening, because a float of 4.99 becomes 4.98999977 as a double;
    /// two decimals make it 4.99 again.
    /// </summary>
    public static void TrackPurchase(string productId, float price, string transactionId) => Send(Tokens.purchase, new()
    {
        ["product_id"] = productId,
        ["revenue"] = Math.Round((double)price, 2),
        ["currency"] = Currency,
        ["transaction_id"] = transactionId,
    });

    public static void TrackAdRevenue(string source, string unit, AdImpression impression) => Send("ad_revenue", new()
    {
        ["source"] = source,
        ["revenue"] = impression.Revenue,
        ["currency"] = Currency,
        ["network"] = impression.Network,
        ["unit"] = unit,
        ["placement"] = impression.Placement,
    });

    public static void attributionChangedDelegate(Attribution? attribution)
    {
        Log.Info("Attribution changed");
        if (attribution == null)
        {
            Log.Info("Attribution changed attribution NULL");
            return;
        }
        // Missing details are sent as empty text, so the event has the same parameters each time.
        GameAnalytics.TrackEvent("Campain_Details", new()
        {
            ["trackerName"] = attribution.TrackerName ?? "",
            ["network"] = attribution.Network ?? "",
            ["campaign"] = attribution.Campaign ?? "",
            ["adgroup"] = attribution.AdGroup ?? "",
            ["creative"] = attribution.Creative ?? "",
            ["adid"] = attribution.AdId ?? "",
            ["clickLabel"] = attribution.ClickLabel ?? "",
            ["trackerToken"] = attribution.TrackerToken ?? "",
        });
        GameAnalytics.SetAnalyticsProperty("USER_ADS_CAMPAIN", attribution.Campaign ?? "");
        GameAnalytics.SetAnalyticsProperty("USER_TRACK_NAME", attribution.TrackerName ?? "");
    }

    static void Send(string token, Dictionary<string, object> parameters) =>
        RemoteServicesController.CallAnalytics(service => service.TrackAttribution(token, parameters));
}
