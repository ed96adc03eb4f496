using Lobbyhop.Host.Device;

namespace Lobbyhop.Bot;

public static class Reports
{
    /// <summary>The analytics events that the current game sends from now on.</summary>
    public static List<(string Name, IReadOnlyDictionary<string, object> Parameters)> Watch()
    {
        var sent = new List<(string, IReadOnlyDictionary<string, object>)>();
        ((HeadlessAnalytics)Stage.Current.Options.Analytics).Tracked += (name, parameters) => sent.Add((name, parameters));
        return sent;
    }
}
