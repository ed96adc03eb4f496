using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>All parts of a look side by side in one image, which is quick to draw from.</summary>
sealed class Sheet
{
    /// <summary>Pixels around each part, so that its edge stays soft when it is turned.</summary>
    const int Margin = 2;

    /// <summary>Where each part lies in the image, in pixels; empty if the look has no such part.</summary>
    public readonly SKRect[] Source;

    /// <summary>The same rectangle in the drawing's units, from the part's upper left corner.</summary>
    public readonly SKRect[] Target;

    public Sheet(SKPicture?[] parts, float scale, Action<Rendition> forget)
    {
        (Source, Target) = (new SKRect[parts.Length], new SKRect[parts.Length]);
        var drawn = parts.Select((picture, i) => picture == null ? null : Draw(picture, scale, out Target[i])).ToArray();

        // In rows, the tallest first, about as wide as high.
        int width = (int)(MathF.Sqrt(drawn.Sum(d => d == null ? 0 : d.Width * d.Height)) * 1.1f) + 1;
        width = drawn.Max(d => d == null ? width : Math.Max(width, d.Width));
        int x = 0, y = 0, row = 0;
        foreach (int i in Enumerable.Range(0, parts.Length).OrderByDescending(i => drawn[i]?.Height))
        {
            if (drawn[i] is not { } part) continue;
            if (x + part.Width > width) (x, y, row) = (0, y + row, 0);
            Source[i] = SKRect.Create(x, y, part.Width, part.Height);
            x += part.Width;
            row = Math.Max(row, part.Height);
        }
        using var surface = SKSurface.Create(new SKImageInfo(width, Math.Max(1, y + row), SKImageInfo.PlatformColorType,
            SKAlphaType.Premul));
        for (int i = 0; i < parts.Length; i++)
        {
            if (drawn[i] is not { } part) continue;
            surface.Canvas.DrawImage(part, Source[i].Left, Source[i].Top, SKSamplingOptions.Default);
            part.Dispose();
        }
        Rendition = new(surface.Snapshot(), forget);
    }

    public Rendition Rendition { get; }

    static SKImage? Draw(SKPicture picture, float scale, out SKRect target)
    {
        var bounds = picture.CullRect;
        var size = new SKImageInfo((int)MathF.Ceiling(bounds.Width * scale) + 2 * Margin,
            (int)MathF.Ceiling(bounds.Height * scale) + 2 * Margin,
            SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = SKSurface.Create(size);
        surface.Canvas.Translate(Margin, Margin);
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(-bounds.Left, -bounds.Top);
        surface.Canvas.DrawPicture(picture);
        using var pixels = surface.PeekPixels();
        var used = Used(pixels);
        target = default;
        if (used.IsEmpty) return null;
        target = SKRect.Create((used.Left - Margin) / scale, (used.Top - Margin) / scale, used.Width / scale, used.Height / scale);
        using var whole = surface.Snapshot();
        return whole.Subset(used);
    }

    /// <summary>The smallest rectangle around everything that can be seen, with its margin.</summary>
    static SKRectI Used(SKPixmap pixels)
    {
        int left = pixels.Width, top = pixels.Height, right = -1, bottom = -1;
        for (int y = 0; y < pixels.Height; y++)
        {
            var line = pixels.GetPixelSpan<uint>(0, y)[..pixels.Width];
            int first = line.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, line.LastIndexOfAnyExcept(0u)));
            (top, bottom) = (Math.Min(top, y), y);
        }
        if (right < 0) return default;
        return new(Math.Max(0, left - Margin), Math.Max(0, top - Margin), Math.Min(pixels.Width, right + 1 + Margin),
            Math.Min(pixels.Height, bottom + 1 + Margin));
    }
}
