namespace Lobbyhop.Host.Device;

/// <summary>The services that learn how the game is played: analytics, crash reports, attribution and push campaigns.</summary>
public interface IAnalytics
{
    /// <param name="parameters">Integers, doubles and strings.</param>
    void Track(string name, IReadOnlyDictionary<string, object> parameters);
    void SetProperty(string name, string value);
    void SetCrashUser(string userId);

    /// <param name="changed">Called on the game's thread when the service learns where the installation came from.</param>
    void StartAttribution(string appToken, Action<Attribution?> changed);
    void TrackAttribution(string token, IReadOnlyDictionary<string, object> parameters);

    void RegisterForPush(PushRegistration registration);
    void SetPushTag(string name, string value);
}
