using System.Collections.Concurrent;

namespace Lobbyhop.Bot;

/// <summary>The errors that were logged, on any thread. Whoever expects one takes it; any that is left over is a failure.</summary>
public static class LoggedErrors
{
    static readonly ConcurrentQueue<string> errors = new();

    /// <summary>Call once, at the start of the program.</summary>
    public static void Listen() => Log.Written += static line =>
    {
        if (line.IsError) errors.Enqueue(line.Text);
    };

    /// <summary>All since the last call.</summary>
    public static string[] Take()
    {
        var taken = new List<string>();
        while (errors.TryDequeue(out string? error)) taken.Add(error);
        return [.. taken];
    }

    public static void ThrowIfAny()
    {
        if (Take() is [_, ..] left) throw new CheckFailedException("Errors were logged:\n" + string.Join('\n', left.Distinct().Take(5)));
    }
}
