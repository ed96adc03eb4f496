namespace Lobbyhop.Host.Storage;

/// <summary>A folder or a pack with content. Paths are relative, with forward slashes; letter case never matters.</summary>
interface IContentSource : IDisposable
{
    string Name { get; }
    IEnumerable<string> Paths { get; }
    bool Has(string path);

    /// <summary>Reads the whole file into the memory that it asks for. False if it has none.</summary>
    bool Read(string path, Func<int, Span<byte>> allocate);
}
