using Lobbyhop.Pack.Sounds;

namespace Lobbyhop.Pack.Checks;

/// <summary>Every instrument and every score can be played.</summary>
public sealed class ScoreCheck : ICheck
{
    readonly List<ContentProblem> problems = [];

    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        var library = new ScoreLibrary(workshop.Content);
        var band = new Band();
        Try(ScoreLibrary.Instruments, "", () => band = library.ReadBand());
        foreach (string name in band.Names) Try(ScoreLibrary.Instruments, name, () => band.Make(name));
        // What builds on the first broken instrument is broken too.
        if (problems.Count > 0) return problems.Take(1);
        foreach (string path in library.Scores)
        {
            Score? score = null;
            Try(path, "", () => score = library.Read(path, band));
            foreach (string player in score?.Players ?? [])
                Try(path, player, () => new Performer(score!, player, score!.Band.Make(player)).Play().Count());
        }
        return problems;

        void Try(string path, string instrument, Action play)
        {
            try { play(); }
            catch (ScoreError e)
            {
                // An instrument does not know its line, but that begins with its name.
                var lines = workshop.Content.ReadText(path)!.Split('\n').ToList();
                int found = Math.Max(0, lines.FindIndex(line => line.StartsWith(instrument)));
                problems.Add(new(path, e.Line > 0 ? e.Line : found + 1, e.Message));
            }
        }
    }
}
