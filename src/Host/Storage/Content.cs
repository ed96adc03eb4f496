namespace Lobbyhop.Host.Storage;

/// <summary>The game's files, from packs and folders; letter case never matters.</summary>
public sealed class Content(IReadOnlyList<string> places) : IDisposable
{
    public byte[]? Read(string path) { _ = places; _ = path; return null; }
    public void Dispose() { }
}
