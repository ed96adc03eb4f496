namespace Lobbyhop.Host.Storage;

/// <summary>A folder or a pack with content. Paths are relative, with forward slashes; letter case never matters.</summary>
interface IContentSource : IDisposable
{
    string Name { get; }
    IEnumerable<string> Paths { get; }
    bool Has(string path);
    byte[]? Read(string path);
}
