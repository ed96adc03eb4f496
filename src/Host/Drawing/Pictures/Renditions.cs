using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>One picture in the sizes it was needed in.</summary>
sealed class Renditions(Sprite sprite, PictureMemory memory)
{
    readonly List<Rendition> drawn = [];
    volatile bool drawing;

    /// <summary>Nothing shows through the picture, or through its middle if it has borders. False until it has been rendered.</summary>
    public bool IsOpaque { get; private set; }

    /// <summary>Whether an image that is so many times the wanted size may stand in for it.</summary>
    public static bool IsSimilar(float ratio) => ratio is >= .7f and <= 2.5f;

    /// <summary>
    /// The image at the exact size, or a similar one while the size is changing or the exact one is rendered in the background.
    /// Null if there is none, or with <paramref name="exact"/> none of that size.
    /// </summary>
    public SKImage? Find(SKSizeI size, bool settled, bool exact)
    {
        lock (drawn)
        {
            Rendition? near = null;
            float nearest = float.MaxValue;
            foreach (var one in drawn)
            {
                float ratio = (float)one.Image.Width / size.Width;
                if (one.Image.Width == size.Width && one.Image.Height == size.Height) return Use(one);
                // Shrinking costs less sharpness than stretching.
                float distance = ratio < 1 ? 1 / ratio - .4f : ratio;
                if (!IsSimilar(ratio) || distance >= nearest) continue;
                (near, nearest) = (one, distance);
            }
            if (near == null || exact) return null;
            if (settled && !drawing) DrawLater(size);
            return Use(near);
        }
    }

    /// <summary>Renders that size unless it is there. Slow: call it from another thread.</summary>
    public void Prepare(SKSizeI size)
    {
        lock (drawn)
        {
            if (drawn.Find(one => one.Image.Info.Size == size) is { } known)
            {
                known.LastUse = memory.Now + PictureMemory.Grace;
                return;
            }
        }
        Draw(size);
    }

    SKImage Use(Rendition one)
    {
        one.LastUse = memory.Now;
        return one.Image;
    }

    void DrawLater(SKSizeI size)
    {
        drawing = true;
        // A failed rendering is not retried every frame.
        BackgroundTasks.Run(sprite, _ =>
        {
            Draw(size);
            drawing = false;
        });
    }

    public SKImage Draw(SKSizeI size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        sprite.DrawArt(surface.Canvas, new SKRect(0, 0, size.Width, size.Height));
        IsOpaque = HasOpaqueMiddle(surface);
        var rendition = new Rendition(surface.Snapshot(), Forget);
        lock (drawn) drawn.Add(rendition);
        memory.Add(rendition);
        return rendition.Image;
    }

    bool HasOpaqueMiddle(SKSurface surface)
    {
        using var pixels = surface.PeekPixels();
        var borders = sprite.Borders ?? default;
        float scale = pixels.Height / sprite.FileSize.Y;
        var middle = new SKRect(borders.Left * scale, borders.Top * scale,
            pixels.Width - borders.Right * scale, pixels.Height - borders.Bottom * scale);
        using var part = pixels.ExtractSubset(SKRectI.Ceiling(middle, outwards: true));
        return part?.ComputeIsOpaque() == true;
    }

    void Forget(Rendition one)
    {
        lock (drawn) drawn.Remove(one);
    }
}
