namespace Lobbyhop.Host.Device;

/// <summary>Asks the player for consent to ads and stores the answer in the device's preferences, see <see cref="TcfKeys"/>.</summary>
public interface IConsentForm
{
    /// <summary>The player has answered, whichever way.</summary>
    bool CanRequestAds { get; }

    TrackingStatus Tracking { get; }

    /// <summary>Asks for the permission to track, which is apart from the consent. A player who has answered is not asked again.</summary>
    void RequestTracking();

    /// <summary>Forgets the stored consent.</summary>
    void Reset();

    /// <summary>Finds out whether a form is required. Null means success; the callback never runs inside the call.</summary>
    void Update(Action<ServiceError?> updated);
    void ShowIfRequired(Action<ServiceError?> dismissed);
}
