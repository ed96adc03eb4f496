using System.Text;

namespace Lobbyhop.Host.Storage;

/// <summary>
/// The game's files, from packs and folders: the first place that has one wins. Paths look like "layouts/Map/UIShop.xml";
/// letter case never matters.
/// </summary>
public sealed class Content : IDisposable
{
    volatile IContentPlace[] places;

    public Content(IReadOnlyList<string> places) =>
        this.places = places.Select(p => Directory.Exists(p) ? (IContentPlace)new ContentFolder(p) : new ContentPack(p)).ToArray();

    public bool Has(string path) => Array.Exists(places, p => p.Has(path));

    /// <summary>The whole file, or null where no place has it.</summary>
    public byte[]? Read(string path)
    {
        foreach (var place in places)
            if (place.Read(path) is { } bytes) return bytes;
        return null;
    }

    public string? ReadText(string path) =>
        Read(path) is { } bytes ? new StreamReader(new MemoryStream(bytes), Encoding.UTF8).ReadToEnd() : null;

    /// <summary>The paths of all files in a folder and the folders below it, in alphabetical order.</summary>
    public IEnumerable<string> List(string folder)
    {
        string start = folder.TrimEnd('/') + "/";
        return places.SelectMany(p => p.Paths)
            .Where(p => start == "/" || p.StartsWith(start, StringComparison.OrdinalIgnoreCase))
            .Distinct(StringComparer.OrdinalIgnoreCase)
            .Order(StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>Adds a pack that is looked in first, so newer content replaces what the game came with. A damaged one throws.</summary>
    public void Mount(string packFile)
    {
        string name = Path.GetFullPath(packFile);
        if (Array.Exists(places, p => p.Name == name)) return;
        places = [new ContentPack(name), .. places];
    }

    /// <summary>Lets go of a pack; what was read from it stays usable.</summary>
    public void Unmount(string packFile)
    {
        string name = Path.GetFullPath(packFile);
        if (Array.Find(places, p => p.Name == name) is not { } place) return;
        places = places.Where(p => p != place).ToArray();
        place.Dispose();
    }

    public void Dispose()
    {
        foreach (var place in places) place.Dispose();
        places = [];
    }
}
