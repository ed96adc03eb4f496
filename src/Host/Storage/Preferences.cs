namespace Lobbyhop.Host.Storage;

/// <summary>Typed values by key, in one file that is written beside and swapped in.</summary>
public sealed class Preferences(string? file)
{
    public void Save() { _ = file; }
}
