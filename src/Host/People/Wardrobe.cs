using System.Collections.Concurrent;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// Loads and caches looks. People use the parts in people/LOOK and share people/rig.json; figures/NAME has its own rig.json, for
/// other animated things such as the piggy bank.
/// </summary>
public sealed class Wardrobe(Content content, Pictures pictures) : IDisposable
{
    readonly ConcurrentDictionary<string, Lazy<Rig?>> rigs = new(StringComparer.OrdinalIgnoreCase);
    readonly ConcurrentDictionary<string, Lazy<Outfit?>> outfits = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Null if there is no such look, which is logged.</summary>
    internal Outfit? Find(string look) => outfits.GetOrAdd(look, static (look, all) => new(() => all.Open(look)), this).Value;

    public bool Has(string look) => content.List(FolderOf(look)).Any();

    public IEnumerable<string> AnimationsOf(string look) => Find(look)?.Rig.AnimationsOf(look) ?? [];

    /// <summary>Loads looks and renders them at their usual size ahead of use. Slow: call it from another thread.</summary>
    internal void Prepare(IEnumerable<string> looks) => Parallel.ForEach(looks.Distinct(StringComparer.OrdinalIgnoreCase), look =>
    {
        if (Find(look) is { } outfit) outfit.Prepare(outfit.Rig.SizeOnScreen * pictures.ScreenScale);
    });

    Outfit? Open(string look)
    {
        string folder = FolderOf(look);
        string path = content.Has(folder + "/rig.json") ? folder + "/rig.json" : "people/rig.json";
        var rig = rigs.GetOrAdd(path, static (path, all) => new(() => all.ReadRig(path)), this).Value;
        if (rig != null && Has(look)) return new(look, folder, rig, content, pictures.Memory);
        Log.Error($"Nobody looks like '{look}'.");
        return null;
    }

    string FolderOf(string look) => (content.Has($"figures/{look}/rig.json") ? "figures/" : "people/") + look;

    Rig? ReadRig(string path) => content.ReadText(path) is { } json ? ContentException.Name(path, () => new Rig(json)) : null;

    public void Dispose()
    {
        foreach (var outfit in outfits.Values)
            if (outfit.IsValueCreated) outfit.Value?.Dispose();
    }
}
