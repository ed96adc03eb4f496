using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>One picture in the sizes it was needed in.</summary>
sealed class Renditions(Sprite sprite, PictureMemory memory)
{
    /// <summary>Within these parts of the wanted size another rendition may stand in.</summary>
    const float Smallest = .7f, Largest = 2.5f;

    readonly List<Rendition> drawn = [];
    volatile bool drawing;

    /// <summary>
    /// The exact size, or one that comes near it while the size changes and while another thread draws the exact one.
    /// Where nothing comes near it is drawn in the call; <paramref name="atOnce"/> insists on the exact one.
    /// </summary>
    public SKImage Get(SKSizeI size, bool settled, bool atOnce)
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
                if (ratio is < Smallest or > Largest || distance >= nearest) continue;
                (near, nearest) = (one, distance);
            }
            if (near != null && !atOnce)
            {
                if (settled && !drawing) DrawLater(size);
                return Use(near);
            }
        }
        return Draw(size);
    }

    SKImage Use(Rendition one)
    {
        one.LastUse = memory.Now;
        return one.Image;
    }

    void DrawLater(SKSizeI size)
    {
        drawing = true;
        // Where that fails it is not tried again in every frame.
        Errands.Run(sprite, _ =>
        {
            Draw(size);
            drawing = false;
        });
    }

    SKImage Draw(SKSizeI size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        sprite.DrawArt(surface.Canvas, new SKRect(0, 0, size.Width, size.Height));
        var rendition = new Rendition(surface.Snapshot());
        lock (drawn) drawn.Add(rendition);
        memory.Add(this, rendition);
        return rendition.Image;
    }

    public void Forget(Rendition one)
    {
        lock (drawn) drawn.Remove(one);
        one.Image.Dispose();
    }
}
