namespace Lobbyhop.Host.Storage;

/// <summary>Paths that come from outside: from tables, replies and archives.</summary>
public static class SafePath
{
    /// <summary>The full path of something in a folder; null where it would lie outside or be the folder itself.</summary>
    public static string? Below(string folder, string relative)
    {
        string top = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        // Both kinds of slashes separate on one system or the other, and a file must not change its place with the system.
        string full = Path.GetFullPath(top + relative.Replace('\\', '/'));
        return full.StartsWith(top, StringComparison.Ordinal) && full.Length > top.Length && !relative.Contains(':') ? full : null;
    }
}
