namespace Lobbyhop.Pack;

/// <summary>
/// Turns files of the content into files of a pack. Every class with this interface is asked; what none takes is copied as it is.
/// </summary>
public interface IPackStep
{
    /// <summary>Whether this step makes something of a source file, given like "tables/table_global.json".</summary>
    bool Takes(string path);

    /// <summary>What the file becomes: one file, several, or none. Called on many threads at once.</summary>
    IEnumerable<PackedFile> Make(string path, Workshop workshop);

    /// <summary>What else the result depends on. When it changes, players get their packages anew.</summary>
    string DependsOn(Workshop workshop) => "";
}

public sealed record PackedFile(string Path, byte[] Data);
