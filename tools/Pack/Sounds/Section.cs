namespace Lobbyhop.Pack.Sounds;

/// <summary>A part of a piece: a track for each player, and two that all follow, "chords" and "dynamics".</summary>
public sealed class Section(Section? like = null)
{
    readonly Dictionary<string, Track> tracks = [];

    public int Bars => Players.Append("chords").Max(name => Find(name)?.Bars ?? 0);

    public IEnumerable<string> Players =>
        tracks.Keys.Union(like?.Players ?? []).Where(name => name is not ("chords" or "dynamics"));

    public Track? Find(string name) => tracks.GetValueOrDefault(name) ?? like?.Find(name);

    /// <summary>Goes on with the player's track, which may fill several lines.</summary>
    public void Add(string name, string bars)
    {
        if (!tracks.TryGetValue(name, out var track)) tracks[name] = track = new Track();
        track.Add(bars);
    }
}
