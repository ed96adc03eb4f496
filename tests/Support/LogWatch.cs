/*
 * Gathers the text of non-error lines from the static Log.Written event into a queue that several
 * threads may fill, until Dispose unsubscribes.
 */
using System.Collections.Concurrent;

namespace Lobbyhop.Tests;

/// <summary>Collects the log lines that are no errors.</summary>
sealed class LogWatch : IDisposable
{
    readonly ConcurrentQueue<string> lines = new();

    public LogWatch() => Log.Written += Add;

    public IEnumerable<string> Lines => lines;

    void Add(LogLine line)
    {
        if (!line.IsError) lines.Enqueue(line.Text);
    }

    public void Dispose() => Log.Written -= Add;
}
