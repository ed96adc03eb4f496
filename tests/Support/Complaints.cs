namespace Lobbyhop.Tests;

/// <summary>Hears what the game complains of, on whatever thread.</summary>
sealed class Complaints : IDisposable
{
    readonly List<string> heard = [];

    public Complaints() => Log.Written += Note;

    void Note(LogLine line)
    {
        if (!line.IsError) return;
        lock (heard) heard.Add(line.Text);
    }

    /// <summary>All since the last call.</summary>
    public string[] Take()
    {
        lock (heard)
        {
            string[] all = [.. heard];
            heard.Clear();
            return all;
        }
    }

    public void Dispose() => Log.Written -= Note;
}
