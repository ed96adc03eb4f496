using System.Collections.Concurrent;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// Pictures by name, drawn once for the size needed and kept. "panel" is found in any folder below art/ as long as the
/// name is unique there, "hotels/1/bed-2" below art/ or the content's root. Letter case never matters.
/// </summary>
public sealed class Pictures(Content content) : IDisposable
{
    const long MemoryForDrawn = 256 << 20;

    readonly ConcurrentDictionary<string, Lazy<Sprite?>> sprites = new(StringComparer.OrdinalIgnoreCase);
    readonly PictureIndex index = new(content);
    readonly PictureTable table = new(content);
    internal PictureMemory Memory { get; } = new(MemoryForDrawn);

    /// <summary>None where it is missing; the log says so once.</summary>
    public Sprite? Find(string name) => sprites.GetOrAdd(name, static (name, all) => new(() => all.Load(name)), this).Value;

    public bool Has(string name) => index.PathOf(name) != null;

    /// <summary>A folder of pictures, by its path or its own name.</summary>
    public Atlas Atlas(string name) => new(this, index.FolderOf(name) ?? name);

    /// <summary>SVG, PNG or JPEG, told apart by what is in it; none when it is no picture.</summary>
    public Sprite? Read(byte[] data, string name = "")
    {
        try
        {
            if (PictureReader.Read(data) is { } art) return new Sprite(name, art, Memory);
            Log.Error($"{name} is no picture.");
        }
        catch (Exception e) { Log.Error($"The picture {name} cannot be read: {e.Message}"); }
        return null;
    }

    /// <summary>A picture from anywhere on the disk, such as one that was downloaded.</summary>
    public Sprite? ReadFile(string path)
    {
        try { return Read(File.ReadAllBytes(path), path); }
        catch (IOException e) { Log.Error(e.Message); }
        return null;
    }

    /// <summary>Reads and draws pictures on other threads, so that the scene they are for appears at once.</summary>
    public Task Prepare(IEnumerable<string> names, float pixelsPerUnit = 1)
    {
        var wanted = names.Distinct(StringComparer.OrdinalIgnoreCase).ToArray();
        return Task.Run(() => Parallel.ForEach(wanted, name =>
        {
            if (Find(name) is not { } sprite) return;
            var size = sprite.Size * pixelsPerUnit;
            sprite.Draw(size.X, size.Y, settled: true, atOnce: true);
        }));
    }

    Sprite? Load(string name)
    {
        if (index.PathOf(name) is not { } path || content.Read(path) is not { } data)
        {
            Log.Error(index.WhyNot(name));
            return null;
        }
        try
        {
            if (PictureReader.ReadOwn(data) is { } art) return new(path, art, Memory, table.UnitOf(path), table.BordersOf(path));
            Log.Error($"{path} is no picture.");
        }
        catch (Exception e) { Log.Error($"The picture {path} cannot be read: {e.Message}"); }
        return null;
    }

    public void Dispose() { }
}
