using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>One round of an event. Play ends at <paramref name="To"/>; it is shown until <paramref name="ShownTo"/>.</summary>
sealed record Round(int Id, DateTime From, DateTime To, DateTime ShownTo)
{
    public bool RunsAt(DateTime time) => From <= time && time < To;

    /// <summary>The id and the times, as the game reads them.</summary>
    public JObject Describe() => new()
    {
        ["id"] = Id,
        ["time_from"] = From.ToWire(),
        ["time_to"] = To.ToWire(),
        ["time_show_from"] = From.ToWire(),
        ["time_show_to"] = ShownTo.ToWire(),
    };

    /// <summary>That time, or the end of play if it is later.</summary>
    public DateTime Clamp(DateTime time) => time < To ? time : To;
}
