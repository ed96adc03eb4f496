namespace Lobbyhop.LocalServices;

/// <summary>When the rounds of an event are played. They follow from the date alone and are numbered from 1.</summary>
/// <param name="ShownHours">How long a round stays visible after its end.</param>
sealed record Schedule(DateTime First, int EveryDays, int Days, int ShownHours)
{
    /// <summary>The newest round that is played or shown; null between two rounds.</summary>
    public Round? Current(DateTime now) => Find(Newest(now), now) is { } round && now < round.ShownTo ? round : null;

    /// <summary>Null for a round that has not begun.</summary>
    public Round? Find(int id, DateTime now)
    {
        if (id < 1 || id > Newest(now)) return null;
        var from = First.AddDays((id - 1) * EveryDays);
        return new(id, from, from.AddDays(Days), from.AddDays(Days).AddHours(ShownHours));
    }

    int Newest(DateTime now) => (int)Math.Floor((now - First).TotalDays / EveryDays) + 1;
}
