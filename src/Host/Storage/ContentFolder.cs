/*
 * Indexes a folder's files once, on construction, so Has and Paths don't notice later changes,
 * while Read goes to the disk each time.
 */
namespace Lobbyhop.Host.Storage;

/// <summary>Content as plain files.</summary>
sealed class ContentFolder : IContentSource
{
    readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);

    public ContentFolder(string folder)
    {
        Name = Path.GetFullPath(folder);
        // Where names differ only in letter case, the first one enumerated wins.
        foreach (var file in Directory.EnumerateFiles(Name, "*", SearchOption.AllDirectories))
            files.TryAdd(Path.GetRelativePath(Name, file).Replace('\\', '/'), file);
    }

    public string Name { get; }
    public IEnumerable<string> Paths => files.Keys;
    public bool Has(string path) => files.ContainsKey(path);

    public bool Read(string path, Func<int, Span<byte>> allocate)
    {
        // A file deleted since indexing counts as missing, so Content tries its next place.
        if (!files.TryGetValue(path, out var file) || !File.Exists(file)) return false;
        using var stream = File.OpenRead(file);
        stream.ReadExactly(allocate((int)stream.Length));
        return true;
    }

    public void Dispose() { }
}
