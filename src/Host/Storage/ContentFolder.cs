namespace Lobbyhop.Host.Storage;

/// <summary>Content as plain files.</summary>
sealed class ContentFolder : IContentSource
{
    readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);

    public ContentFolder(string folder)
    {
        Name = Path.GetFullPath(folder);
        foreach (var file in Directory.EnumerateFiles(Name, "*", SearchOption.AllDirectories))
            files.TryAdd(Path.GetRelativePath(Name, file).Replace('\\', '/'), file);
    }

    public string Name { get; }
    public IEnumerable<string> Paths => files.Keys;
    public bool Has(string path) => files.ContainsKey(path);
    public byte[]? Read(string path) => files.TryGetValue(path, out var file) && File.Exists(file) ? File.ReadAllBytes(file) : null;
    public void Dispose() { }
}
