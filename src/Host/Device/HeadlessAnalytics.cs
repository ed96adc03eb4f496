namespace Lobbyhop.Host.Device;

/// <summary>Tells only who listens, in this process.</summary>
public sealed class HeadlessAnalytics : IAnalytics
{
    public event Action<string, IReadOnlyDictionary<string, object>>? Tracked;
    public Dictionary<string, string> Properties { get; } = [];
    public void Track(string name, IReadOnlyDictionary<string, object> parameters) => Tracked?.Invoke(name, parameters);
    public void SetProperty(string name, string value) => Properties[name] = value;
}
