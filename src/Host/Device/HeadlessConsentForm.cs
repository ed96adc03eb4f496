namespace Lobbyhop.Host.Device;

/// <summary>A service for which no form is required.</summary>
public sealed class HeadlessConsentForm : IConsentForm
{
    /// <summary>Makes the update fail.</summary>
    public ServiceError? Error { get; set; }
    public bool CanRequestAds { get; set; }
    public TrackingStatus Tracking { get; set; }

    public void RequestTracking() { }
    public void Reset() { }
    public void Update(Action<ServiceError?> updated) => Stage.Current.Mailbox.Post(() => updated(Error));
    public void ShowIfRequired(Action<ServiceError?> dismissed) => Stage.Current.Mailbox.Post(() => dismissed(null));
}
