using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>A picture that has been read, ready to be drawn at any size.</summary>
public sealed class Sprite
{
    /// <summary>No picture is kept larger than this, in pixels a side.</summary>
    const int LargestSide = 4096;

    readonly SKPicture art;

    internal Sprite(string name, SKPicture art, PictureMemory memory, float worldUnit = 0, Borders? borders = null)
    {
        Name = name;
        this.art = art;
        FileSize = new(art.CullRect.Width, art.CullRect.Height);
        InWorld = worldUnit > 0;
        Size = InWorld ? FileSize * worldUnit : FileSize;
        if (borders is { Scale: > 0 } b) Size *= b.Scale;
        Borders = borders;
        Renditions = new(this, memory);
    }

    public string Name { get; }

    /// <summary>The size it has by itself: in canvas units, or world units for pictures that belong to the world.</summary>
    public Vector2 Size { get; }
    internal Vector2 FileSize { get; }
    bool InWorld { get; }
    internal Borders? Borders { get; }
    internal Renditions Renditions { get; }

    /// <summary>Draws the vector art directly, for images that are rendered once and cached.</summary>
    internal void DrawArt(SKCanvas canvas, SKRect place)
    {
        canvas.Save();
        canvas.Translate(place.Left, place.Top);
        canvas.Scale(place.Width / FileSize.X, place.Height / FileSize.Y);
        canvas.Translate(-art.CullRect.Left, -art.CullRect.Top);
        canvas.DrawPicture(art);
        canvas.Restore();
    }

    /// <summary>Draws it in its own size ahead of its first frame.</summary>
    internal void Prepare(float pixelsPerCanvasUnit)
    {
        var pixels = Size * (InWorld ? pixelsPerCanvasUnit / View.CanvasScale : pixelsPerCanvasUnit);
        Renditions.Prepare(WholePixels(pixels.X, pixels.Y));
    }

    internal static SKSizeI WholePixels(float width, float height)
    {
        float shrink = Math.Min(1, LargestSide / Math.Max(width, height));
        return new(Math.Max(1, (int)MathF.Round(width * shrink)), Math.Max(1, (int)MathF.Round(height * shrink)));
    }
}
