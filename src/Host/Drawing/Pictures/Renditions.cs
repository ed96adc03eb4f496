using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>One picture in the sizes it was needed in.</summary>
sealed class Renditions(Sprite sprite, PictureMemory memory)
{
    /// <summary>The range of size ratios within which another rendition may be used.</summary>
    const float Smallest = .7f, Largest = 2.5f;

    readonly List<Rendition> drawn = [];
    volatile bool drawing;

    /// <summary>
    /// The image at the exact size, or a similar one while the size is changing or the exact one is rendered in the background.
    /// Without a similar one, or with <paramref name="atOnce"/>, it renders in the call.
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
        // A failed rendering is not retried every frame.
        BackgroundTasks.Run(sprite, _ =>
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
