using System.Collections.Concurrent;
using System.Numerics;
using Lobbyhop.Host.Storage;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>One look: the rig it moves with, where its joints are, and its parts in every size that was needed.</summary>
sealed class Outfit : IDisposable
{
    readonly Lazy<SKPicture?[]> pictures;
    readonly ConcurrentDictionary<int, Lazy<Sheet>> sheets = [];
    readonly PictureMemory memory;

    public Outfit(string look, string folder, Rig rig, Content content, PictureMemory memory)
    {
        this.memory = memory;
        (Look, Rig, Joints) = (look, rig, rig.JointsOf(look));
        pictures = new(() => rig.Parts.Select(Read).ToArray());
        int hips = rig.BoneIndex("hips");
        StrideScale = hips < 0 ? 1 : Joints[hips].Y / rig.Bones[hips].At.Y;

        // A part with a folder in its name is one of the game's pictures.
        SKPicture? Read(string part) =>
            content.Read(part.Contains('/') ? $"art/{part}.svg" : $"{folder}/{part}.svg") is { } svg ? PictureReader.ReadOwn(svg) : null;
    }

    public string Look { get; }
    public Rig Rig { get; }
    public Vector2[] Joints { get; }

    /// <summary>Scales the stride with the length of the legs.</summary>
    public float StrideScale { get; }

    public RigAnimation? Animation(string name) => Rig.Animation(Look, name);

    /// <summary>The parts at the wanted size or up to half as large again, so that few sizes serve all.</summary>
    public Sheet SheetFor(float pixelsPerUnit)
    {
        var sheet = sheets.GetOrAdd(StepOf(pixelsPerUnit), static (step, outfit) => outfit.NewSheet(step), this).Value;
        sheet.Rendition.LastUse = memory.Now;
        return sheet;
    }

    public bool HasSheetFor(float pixelsPerUnit) => sheets.TryGetValue(StepOf(pixelsPerUnit), out var sheet) && sheet.IsValueCreated;

    /// <summary>Renders that size unless it is there. Slow: call it from another thread.</summary>
    public void Prepare(float pixelsPerUnit) => SheetFor(pixelsPerUnit).Rendition.LastUse += PictureMemory.Grace;

    static int StepOf(float pixelsPerUnit) => (int)MathF.Ceiling(MathF.Log2(Math.Clamp(pixelsPerUnit, .05f, 8)) * 2);

    Lazy<Sheet> NewSheet(int step) => new(() =>
    {
        var sheet = new Sheet(pictures.Value, MathF.Pow(2, step / 2f), forget: released => sheets.TryRemove(step, out _));
        memory.Add(sheet.Rendition);
        return sheet;
    });

    public void Dispose()
    {
        if (!pictures.IsValueCreated) return;
        foreach (var picture in pictures.Value) picture?.Dispose();
    }
}
