using Lobbyhop.Host.Device;

/// <summary>Asks the system whether ads may follow the player across apps.</summary>
public sealed class TrackingPermissionManager : SingletonPersistent<TrackingPermissionManager>
{
    // The game's ads do without the permission, so neither popup is ever due.
    public bool CheckNeedShowPopupRequest() => false;
    public bool CheckNeedShowPopupRequestConfig(int level) => false;

    public void ShowPopupRequest()
    {
        var system = Stage.Options.ConsentForm;
        if (system.Tracking == TrackingStatus.Authorized) return;
        GameAnalytics.TrackEvent("UITrackingRequest_Call");
        system.RequestTracking();
    }
}
