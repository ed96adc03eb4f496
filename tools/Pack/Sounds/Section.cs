namespace Lobbyhop.Pack.Sounds;

/// <summary>A part of a piece: a track for each player, and two that all follow, "chords" and "dynamics".</summary>
public sealed class Section(Section? like = null)
{
    static readonly Dictionary<string, double> Loudness =
        new() { ["pp"] = .5, ["p"] = .64, ["mp"] = .8, ["mf"] = 1, ["f"] = 1.15, ["ff"] = 1.3 };

    readonly Dictionary<string, Track> tracks = [];

    public int Bars => Players.Append("chords").Max(name => Find(name)?.Bars ?? 0);

    public IEnumerable<string> Players =>
        tracks.Keys.Union(like?.Players ?? []).Where(name => name is not ("chords" or "dynamics"));

    public Track? Find(string name) => tracks.GetValueOrDefault(name) ?? like?.Find(name);

    /// <summary>Goes on with the player's track, which may fill several lines.</summary>
    public void Add(string name, string bars, int line)
    {
        if (!tracks.TryGetValue(name, out var track)) tracks[name] = track = new Track();
        track.Add(bars, line);
    }

    public Chord? ChordAt(double bar) =>
        Find("chords") is { } chords
            && chords.Steps.LastOrDefault(step => step.Sign != "-" && step.At <= bar % chords.Bars + 1e-6) is { Sign: { } name } step
            ? Chord.Read(name, step.Line) : null;

    /// <summary>How loud all play: it grows or fades evenly from one mark to the next.</summary>
    public double Level(double bar)
    {
        var marks = (Find("dynamics")?.Steps ?? []).Where(step => step.Sign != "-").ToList();
        if (marks.Count == 0) return 1;
        int next = marks.FindIndex(mark => mark.At > bar);
        if (next <= 0) return Read(marks[next < 0 ? ^1 : 0]);
        var (from, to) = (marks[next - 1], marks[next]);
        return Read(from) + (Read(to) - Read(from)) * (bar - from.At) / (to.At - from.At);
    }

    static double Read(Step mark) =>
        Loudness.TryGetValue(mark.Sign, out double level) ? level : throw new ScoreError($"no dynamics \"{mark.Sign}\"", mark.Line);
}
