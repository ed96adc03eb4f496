using System.Collections.Concurrent;
using Lobbyhop.Host.Storage;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// Pictures by name, drawn once for the size needed and kept. "panel" is found in any folder below art/; of several with that
/// name the interface's is meant. "hotels/hotel1/atlas/bed-2" is found below art/ or the content's root. Letter case never matters.
/// </summary>
public sealed class Pictures
{
    const string ScaleKey = "pixels";

    readonly ConcurrentDictionary<string, Lazy<Sprite?>> sprites = new(StringComparer.OrdinalIgnoreCase);
    readonly Content content;
    readonly PreferenceValues device;
    PictureIndex index;
    Lazy<PictureTable> table;
    float screenScale;

    public Pictures(Content content, PreferenceValues device)
    {
        (this.content, this.device) = (content, device);
        screenScale = device.GetFloat(ScaleKey, 1);
        index = new(content);
        table = new(() => new(content));
        content.Changed += Forget;
    }

    internal PictureMemory Memory { get; } = new();

    /// <summary>Pixels per canvas unit in the last frame. The next start uses it to render pictures before there is a window.</summary>
    internal float ScreenScale
    {
        get => screenScale;
        set
        {
            if (screenScale == value) return;
            screenScale = value;
            device.SetFloat(ScaleKey, value);
        }
    }

    /// <summary>Drops changed files from the cache; pictures already on screen are not updated.</summary>
    void Forget(IEnumerable<string> paths)
    {
        var changed = paths.ToHashSet(StringComparer.OrdinalIgnoreCase);
        index = new(content);
        table = new(() => new(content));
        foreach (string name in sprites.Keys)
            if (index.PathOf(name) is not { } path || changed.Contains(path)) sprites.TryRemove(name, out _);
    }

    /// <summary>Null if missing, which is logged once.</summary>
    public Sprite? Find(string name) => sprites.GetOrAdd(name, static (name, all) => new(() => all.Load(name)), this).Value;

    public bool Has(string name) => index.PathOf(name) != null;

    /// <summary>What is wrong with a name; null if it has its picture.</summary>
    public string? WhyNot(string name) => Has(name) ? null : index.WhyNot(name);

    /// <summary>A folder of pictures, by its path or its own name.</summary>
    public Atlas Atlas(string name) => new(this, index.FolderOf(name) ?? name);

    /// <summary>Decodes SVG, PNG or JPEG; null if the data is no picture.</summary>
    public Sprite? Read(byte[] data, string name = "") => Make(name, () => PictureReader.Read(data));

    /// <summary>The game's own pictures are precompiled. This readies the reader of downloaded ones, on another thread.</summary>
    public void WarmReader() => BackgroundTasks.Run(this, static _ => PictureReader.WarmUp());

    /// <summary>
    /// Loads pictures and renders them at their natural size ahead of their first frame. Slow: call it from another thread.
    /// </summary>
    internal void Prepare(IEnumerable<string> names) =>
        Parallel.ForEach(names.Distinct(StringComparer.OrdinalIgnoreCase), name => Find(name)?.Prepare(ScreenScale));

    Sprite? Load(string name)
    {
        if (index.PathOf(name) is { } path)
            return Make(name, () => content.Read(path) is { } data ? PictureReader.ReadOwn(data) : null, table.Value.WorldUnitOf(path),
                table.Value.BordersOf(path));
        Log.Error(index.WhyNot(name));
        return null;
    }

    Sprite? Make(string name, Func<SKPicture?> read, float worldUnit = 0, Borders? borders = null)
    {
        try
        {
            if (read() is { } art) return new(name, art, Memory, worldUnit, borders);
            Log.Error($"{name} is no picture.");
        }
        catch (Exception e) { Log.Error($"The picture {name} cannot be read: {e.Message}"); }
        return null;
    }
}
