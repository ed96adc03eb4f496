using System.Collections.Concurrent;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// The looks in "people", read once each. Most share people/rig.json; a figure that moves in its own way, such as a
/// chest, has a rig.json beside its parts.
/// </summary>
public sealed class Wardrobe(Content content) : IDisposable
{
    const string SharedRig = "people/rig.json";
    readonly ConcurrentDictionary<string, Lazy<Rig?>> rigs = new(StringComparer.OrdinalIgnoreCase);
    readonly ConcurrentDictionary<string, Lazy<Outfit?>> outfits = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>None, and a line in the log, if there is no such look.</summary>
    internal Outfit? Find(string look) => outfits.GetOrAdd(look, static (look, all) => new(() => all.Open(look)), this).Value;

    public bool Has(string look) => content.List("people/" + look).Any();

    public IEnumerable<string> AnimationsOf(string look) => Find(look)?.Rig.AnimationsOf(look) ?? [];

    /// <summary>Reads looks and draws them on other threads, for persons of the usual size, before anybody needs them.</summary>
    /// <param name="pixelsPerUnit">Screen pixels for a canvas unit.</param>
    public Task Prepare(IEnumerable<string> looks, float pixelsPerUnit = 1)
    {
        var wanted = looks.ToArray();
        return Task.Run(() => Parallel.ForEach(wanted, look =>
        {
            if (Find(look) is { } outfit) outfit.SheetFor(outfit.Rig.UnitSize / View.CanvasScale * pixelsPerUnit);
        }));
    }

    Outfit? Open(string look)
    {
        string own = $"people/{look}/rig.json";
        var rig = rigs.GetOrAdd(content.Has(own) ? own : SharedRig, static (path, all) => new(() => all.ReadRig(path)), this).Value;
        if (rig != null && Has(look)) return new(look, rig, content);
        Log.Error($"Nobody looks like '{look}'.");
        return null;
    }

    Rig? ReadRig(string path) => content.ReadText(path) is { } json ? new Rig(json) : null;

    public void Dispose()
    {
        foreach (var outfit in outfits.Values)
            if (outfit.IsValueCreated) outfit.Value?.Dispose();
    }
}
