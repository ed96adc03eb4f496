namespace Lobbyhop.LocalServices;

/// <summary>The content of events.json.</summary>
/// <param name="ScoreSalt">Must equal the game's setting of that name.</param>
sealed record EventCalendar(string ScoreSalt, RankedEventRules Endless, RankedEventRules Tournament, StageEvent[] StageEvents)
{
    public static EventCalendar Read(ServerData data) => data.Read<EventCalendar>("events.json");
}
