/*
 * Reads each score and works out its notes without making any sound, so that a ScoreError becomes
 * a problem with its path and line. If the band cannot be read, that is the one problem reported.
 */
namespace Lobbyhop.Pack.Sounds;

/// <summary>Every score can be played, and no two clips have one name.</summary>
public sealed class ScoreCheck : ICheck
{
    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        var library = new ScoreLibrary(workshop.Content);
        Band band;
        try { band = library.ReadBand(); }
        catch (ScoreError e) { return [new(ScoreLibrary.Instruments, e.Line, e.Message)]; }
        return library.Scores.Select(path => Check(path, library, band)).OfType<ContentProblem>();
    }

    static ContentProblem? Check(string path, ScoreLibrary library, Band band)
    {
        try
        {
            var score = library.Read(path, band);
            // Play is lazy: without Count to run through the notes, no sign would be read.
            foreach (string player in score.Players) new Performer(score, player, score.Band.Make(player)).Play().Count();
            return null;
        }
        catch (ScoreError e) { return new(path, e.Line, e.Message); }
    }
}
