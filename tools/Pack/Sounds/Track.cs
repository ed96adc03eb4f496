namespace Lobbyhop.Pack.Sounds;

/// <summary>
/// What one player has to do in a section. The signs of a bar share its time evenly, and signs in [ ] share the time of one:
/// "| c4 - . [e4 g4] |". "%" repeats the bar before.
/// </summary>
public sealed class Track
{
    readonly List<Step> steps = [];
    string lastBar = "";

    public int Bars { get; private set; }
    public IReadOnlyList<Step> Steps => steps;

    public void Add(string bars, int line)
    {
        var texts = bars.Trim().Trim('|').Split('|');
        foreach (string text in texts)
        {
            if (text.Trim() != "%") lastBar = text;
            var signs = lastBar.Replace("[", " [ ").Replace("]", " ] ").Split(' ', StringSplitOptions.RemoveEmptyEntries);
            int next = 0;
            Share(signs, ref next, Bars, 1, line);
            if (next < signs.Length) throw new ScoreError("a ] too many");
            Bars++;
        }
    }

    void Share(string[] signs, ref int next, double at, double length, int line)
    {
        int first = next;
        double part = length / Math.Max(1, Count(signs, first));
        while (next < signs.Length && signs[next] != "]")
        {
            if (signs[next] == "[")
            {
                next++;
                Share(signs, ref next, at, part, line);
                if (next == signs.Length) throw new ScoreError("a ] is missing");
                next++;
            }
            else steps.Add(new Step(at, part, signs[next++], line));
            at += part;
        }
    }

    static int Count(string[] signs, int first)
    {
        int count = 0, depth = 0;
        for (int i = first; i < signs.Length && depth >= 0; i++)
        {
            if (depth == 0 && signs[i] != "]") count++;
            if (signs[i] == "[") depth++;
            if (signs[i] == "]") depth--;
        }
        return count;
    }
}
