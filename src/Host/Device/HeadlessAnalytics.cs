/*
 * Keeps what the game reports so that it can be read back, and sends nothing out. Properties and
 * push tags hold the last value for each name, while attribution tokens pile up in call order.
 */
namespace Lobbyhop.Host.Device;

/// <summary>Records events in memory.</summary>
public sealed class HeadlessAnalytics : IAnalytics
{
    /// <summary>
    /// Raised inside Track; events are not stored, so one tracked before anybody subscribes is
    /// lost.
    /// </summary>
    public event Action<string, IReadOnlyDictionary<string, object>>? Tracked;
    public Dictionary<string, string> Properties { get; } = [];
    public Dictionary<string, string> PushTags { get; } = [];
    public List<string> AttributionTokens { get; } = [];
    public string? CrashUser { get; private set; }
    public PushRegistration? Push { get; private set; }

    public void Track(string name, IReadOnlyDictionary<string, object> parameters) => Tracked?.Invoke(name, parameters);
    public void SetProperty(string name, string value) => Properties[name] = value;
    public void SetCrashUser(string userId) => CrashUser = userId;
    /// <summary>
    /// Never calls back, so no attribution ever arrives.
    /// </summary>
    public void StartAttribution(string appToken, Action<Attribution?> changed) { }
    public void TrackAttribution(string token, IReadOnlyDictionary<string, object> parameters) => AttributionTokens.Add(token);
    public void RegisterForPush(PushRegistration registration) => Push = registration;
    public void SetPushTag(string name, string value) => PushTags[name] = value;
}
