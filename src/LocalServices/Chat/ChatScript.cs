namespace Lobbyhop.LocalServices;

/// <summary>What the made-up players of a room say, over and over with a new cast.</summary>
/// <param name="Pace">Seconds between two lines, on average.</param>
sealed record ChatScript(int Pace, ChatScript.Line[][] Conversations)
{
    /// <summary>A text, a sticker (category and id), or with neither a request for hearts.</summary>
    /// <param name="By">Which of the conversation's speakers, from 0.</param>
    public sealed record Line(int By, Wording? Text, int[]? Sticker);

    readonly (int Conversation, Line Line)[] lines = [.. Conversations.SelectMany((all, number) => all.Select(line => (number, line)))];

    public IEnumerable<Wording> Texts => lines.Select(l => l.Line.Text).OfType<Wording>();

    /// <summary>The line of that step, and a number that is the same for all lines of this run through its conversation.</summary>
    public (Line Line, long Run) At(long step)
    {
        var (conversation, line) = lines[step % lines.Length];
        return (line, step / lines.Length * Conversations.Length + conversation);
    }

    /// <summary>Somewhere in the step's own stretch of time, so that lines come unevenly but in order.</summary>
    public DateTime TimeOf(long step) => DateTime.UnixEpoch.AddSeconds(step * Pace + step * step * 7 % 11 * Pace / 16);

    public long LastStepBy(DateTime time)
    {
        long step = (long)(time - DateTime.UnixEpoch).TotalSeconds / Pace;
        return TimeOf(step) <= time ? step : step - 1;
    }
}
