using Lobbyhop.Host.Device;

/// <summary>Registers the device with the push service and keeps the tags by which campaigns choose players.</summary>
public static class PushController
{
    public static void Start() => RemoteServicesController.CallAnalytics(static service =>
        service.RegisterForPush(GameSettings.Current.pushAppId, OnSubscriptionChanged));

    public static void SendTag(string tag, string TagValue) =>
        RemoteServicesController.CallAnalytics(service => service.SetPushTag(tag, TagValue));

    /// <summary>The next login sends both values to the game server.</summary>
    static void OnSubscriptionChanged(PushSubscription subscription)
    {
        PlayerPrefsManager.SetString("push_token", subscription.Token);
        PlayerPrefsManager.SetString("push_user_id", subscription.UserId);
    }
}
