using Lobbyhop.Host.Device;

/// <summary>Registers the device with the push service and keeps the tags by which campaigns choose players.</summary>
public static class PushController
{
    public static void Start() => RemoteServicesController.CallAnalytics(static service =>
        service.RegisterForPush(new(GameSettings.Current.pushAppId, GameSettings.Current.pushProjectId)
        {
            ShowsInForeground = true,
            Received = HandleNotificationReceived,
            Opened = HandleNotificationOpened,
            SubscriptionChanged = Push_subscriptionObserver,
            PermissionChanged = Push_permissionObserver,
            EmailSubscriptionChanged = Push_emailSubscriptionObserver,
        }));

    public static void SendTag(string tag, string TagValue) =>
        RemoteServicesController.CallAnalytics(service => service.SetPushTag(tag, TagValue));

    /// <summary>The service shows the message itself.</summary>
    static void HandleNotificationReceived(PushMessage message) { }

    static void HandleNotificationOpened(PushMessage message)
    {
        Log.Info($"Push opened: {message.Body}");
        Log.Info($"Push data: {JsonUtils.SerializeObject(message.AdditionalData)}");
    }

    /// <summary>The next login sends both values to the game server. The token lets anybody push to the device: never log it.</summary>
    static void Push_subscriptionObserver(PushSubscription subscription)
    {
        Log.Info($"Push user {subscription.UserId}, subscribed: {subscription.IsSubscribed}");
        PlayerPrefsManager.SetString("push_token", subscription.Token);
        PlayerPrefsManager.SetString("push_user_id", subscription.UserId);
    }

    static void Push_permissionObserver((bool From, bool To) change) => Log.Info($"Push permission: {change.From} to {change.To}");

    static void Push_emailSubscriptionObserver((bool From, bool To) change) =>
        Log.Info($"Push email subscription: {change.From} to {change.To}");
}
