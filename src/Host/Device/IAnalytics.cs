namespace Lobbyhop.Host.Device;

/// <summary>Where the game reports how it is played.</summary>
public interface IAnalytics
{
    /// <param name="parameters">Whole numbers, fractions and texts. The caller may change them afterwards.</param>
    void Track(string name, IReadOnlyDictionary<string, object> parameters);
    void SetProperty(string name, string value);
}
