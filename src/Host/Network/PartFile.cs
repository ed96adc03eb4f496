using System.Collections.Concurrent;

namespace Lobbyhop.Host.Network;

/// <summary>An unfinished download: it is written beside its target and then replaces it atomically.</summary>
sealed class PartFile
{
    static readonly ConcurrentDictionary<string, PartFile> growing = [];

    readonly string target, part;

    public PartFile(string target)
    {
        this.target = target;
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        // Two downloads of one file at the same time must not write into each other.
        int n = 1;
        while (!growing.TryAdd(part = $"{target}.part{n}", this)) n++;
        try
        {
            Stream = new FileStream(part, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        }
        catch
        {
            growing.TryRemove(part, out _);
            throw;
        }
    }

    public FileStream Stream { get; }

    /// <summary>Null when the file is in its place, else why not.</summary>
    public string? Finish()
    {
        try
        {
            File.Move(part, target, overwrite: true);
            growing.TryRemove(part, out _);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Discard();
            return e.Message;
        }
    }

    public void Discard()
    {
        try { File.Delete(part); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error(e, target); }
        growing.TryRemove(part, out _);
    }
}
