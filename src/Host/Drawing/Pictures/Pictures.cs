using System.Collections.Concurrent;
using Lobbyhop.Host.Storage;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// Pictures by name, drawn once for the size needed and kept. "panel" is found in any folder below art/ as long as the
/// name is unique there, "hotels/1/bed-2" below art/ or the content's root. Letter case never matters.
/// </summary>
public sealed class Pictures
{
    const long MemoryForDrawn = 256 << 20;

    readonly ConcurrentDictionary<string, Lazy<Sprite?>> sprites = new(StringComparer.OrdinalIgnoreCase);
    readonly Content content;
    PictureIndex index;
    Lazy<PictureTable> table;

    public Pictures(Content content)
    {
        this.content = content;
        index = new(content);
        table = new(() => new(content));
        content.Changed += Forget;
    }

    internal PictureMemory Memory { get; } = new(MemoryForDrawn);

    /// <summary>Pixels of a canvas unit, as last drawn.</summary>
    internal float ScreenScale { get; set; } = 1;

    /// <summary>Names of changed files are looked up anew; pictures on the screen stay as they are.</summary>
    void Forget(IEnumerable<string> paths)
    {
        var changed = paths.ToHashSet(StringComparer.OrdinalIgnoreCase);
        index = new(content);
        table = new(() => new(content));
        foreach (string name in sprites.Keys)
            if (index.PathOf(name) is not { } path || changed.Contains(path)) sprites.TryRemove(name, out _);
    }

    /// <summary>None where it is missing; the log says so once.</summary>
    public Sprite? Find(string name) => sprites.GetOrAdd(name, static (name, all) => new(() => all.Load(name)), this).Value;

    public bool Has(string name) => index.PathOf(name) != null;

    /// <summary>A folder of pictures, by its path or its own name.</summary>
    public Atlas Atlas(string name) => new(this, index.FolderOf(name) ?? name);

    /// <summary>SVG, PNG or JPEG, told apart by what is in it; none when it is no picture.</summary>
    public Sprite? Read(byte[] data, string name = "") => Make(name, data, PictureReader.Read);

    /// <summary>A picture from anywhere on the disk, such as one that was downloaded.</summary>
    public Sprite? ReadFile(string path)
    {
        try { return Read(File.ReadAllBytes(path), path); }
        catch (IOException e) { Log.Error(e.Message); }
        return null;
    }

    /// <summary>Reads and draws pictures on other threads, so that what they are for appears at once.</summary>
    /// <param name="zoom">How large they will be shown, as a part of their own size.</param>
    public Task Prepare(IEnumerable<string> names, float zoom = 1)
    {
        var wanted = names.Distinct(StringComparer.OrdinalIgnoreCase).ToArray();
        return Task.Run(() => Parallel.ForEach(wanted, name => Find(name)?.Prepare(zoom * ScreenScale)));
    }

    Sprite? Load(string name)
    {
        if (index.PathOf(name) is { } path && content.Read(path) is { } data)
            return Make(name, data, PictureReader.ReadOwn, table.Value.WorldUnitOf(path), table.Value.BordersOf(path));
        Log.Error(index.WhyNot(name));
        return null;
    }

    Sprite? Make(string name, byte[] data, Func<byte[], SKPicture?> read, float worldUnit = 0, Borders? borders = null)
    {
        try
        {
            if (read(data) is { } art) return new(name, art, Memory, worldUnit, borders);
            Log.Error($"{name} is no picture.");
        }
        catch (Exception e) { Log.Error($"The picture {name} cannot be read: {e.Message}"); }
        return null;
    }
}
