namespace Lobbyhop.LocalServices;

/// <summary>One round of an event. Play ends at <paramref name="To"/>; it is shown until <paramref name="ShownTo"/>.</summary>
sealed record Round(int Id, DateTime From, DateTime To, DateTime ShownTo)
{
    public bool RunsAt(DateTime time) => From <= time && time < To;

    /// <summary>That time, or the end of play if it is later.</summary>
    public DateTime Clamp(DateTime time) => time < To ? time : To;
}
