using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// A canvas with the matrix, opacity and clip of the current drawable; y points down. Static drawables are snapped to pixels and
/// drawn at their exact size. Moving or scaling ones are not snapped and reuse an image of a similar size.
/// </summary>
public sealed class Painter : IDisposable
{
    internal static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly SKPaint paint = new() { IsAntialias = true };
    readonly TintFilters tints = new();
    readonly SKNoDrawCanvas nowhere = new(1, 1);

    /// <summary>Nine patches without the fifth, which is the middle.</summary>
    readonly SKLattice frame = new()
    {
        XDivs = new int[2],
        YDivs = new int[2],
        RectTypes = [.. Enumerable.Range(1, 9).Select(static patch => patch == 5 ? SKLatticeRectType.Transparent : default)],
        Colors = new SKColor[9],
    };

    Matrix3x2 toDevice, matrix;
    Clip? clip;
    float canvasPixels;
    bool still, settled;

    /// <summary>For screenshots: treats everything as static and renders exact sizes, however long that takes.</summary>
    public bool Exact { get; init; }

    /// <summary>Set during <see cref="Rehearse"/>: a drawable adds slow rendering here instead of doing it.</summary>
    internal RenderJobs? Deferred { get; private set; }

    /// <summary>For drawables that need more than the methods here.</summary>
    public SKCanvas Canvas { get; private set; } = null!;

    internal SKRect ViewPixels { get; private set; }

    /// <summary>The current drawable's opacity, including its ancestors'.</summary>
    public float Opacity { get; private set; } = 1;

    /// <summary>Device pixels for one unit of the thing being drawn.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>The scale to render cached images at: the screen's, or the final scale of a drawable that is still being scaled.</summary>
    public float DrawingScale { get; private set; } = 1;

    /// <summary>Starts drawing to a canvas; the view fills the given pixel rectangle.</summary>
    public void Open(SKCanvas canvas, SKRect view)
    {
        Canvas = canvas;
        ViewPixels = view;
        canvasPixels = view.Width / View.Width;
        toDevice = Matrix3x2.CreateScale(canvasPixels, -canvasPixels) * Matrix3x2.CreateTranslation(view.MidX, view.MidY);
    }

    internal Matrix3x2 Through(Camera camera) => camera.Matrix * toDevice;

    internal void Begin(Drawable what, in Matrix3x2 view, float opacity, Clip? clip)
    {
        if (clip != this.clip) SetClip(clip, view);
        matrix = what.Node.World * view;
        (matrix.M21, matrix.M22) = (-matrix.M21, -matrix.M22);
        Opacity = opacity;
        PixelsPerUnit = MathF.Sqrt(Math.Max(matrix.M11 * matrix.M11 + matrix.M12 * matrix.M12,
            matrix.M21 * matrix.M21 + matrix.M22 * matrix.M22));
        if (Exact || Deferred != null) still = settled = Exact;
        else
        {
            still = matrix == what.LastMatrix;
            settled = still || Math.Abs(PixelsPerUnit - what.LastScale) < .0001f * PixelsPerUnit;
            (what.LastMatrix, what.LastScale) = (matrix, PixelsPerUnit);
        }
        // Popups and buttons scale towards 1, so they are rendered at that size; world objects have far more pixels a unit.
        DrawingScale = settled || PixelsPerUnit > canvasPixels * 2 ? PixelsPerUnit : canvasPixels;
        Canvas.SetMatrix(ToSkia(matrix));
    }

    /// <summary>Lets a drawable draw into nothing, to learn which images it lacks. Call it before the frame's first drawable.</summary>
    internal void Rehearse(Drawable what, Camera camera, RenderJobs jobs)
    {
        var canvas = Canvas;
        Canvas = nowhere;
        Deferred = jobs;
        Begin(what, Through(camera), 1, null);
        Stage.Guard(what, this, static (drawable, painter) => drawable.Draw(painter));
        Deferred = null;
        Canvas = canvas;
    }

    /// <summary>Draws in four strips around a rectangle of device pixels, which is cheaper than any other mask.</summary>
    internal void DrawAround(Drawable what, SKRect hole)
    {
        var own = matrix;
        var all = SKRect.Inflate(ViewPixels, 1, 1);
        ReadOnlySpan<SKRect> strips =
        [
            new(all.Left, all.Top, all.Right, hole.Top), new(all.Left, hole.Bottom, all.Right, all.Bottom),
            new(all.Left, hole.Top, hole.Left, hole.Bottom), new(hole.Right, hole.Top, all.Right, hole.Bottom),
        ];
        foreach (var strip in strips)
        {
            if (strip.Width <= 0 || strip.Height <= 0) continue;
            Canvas.Save();
            Canvas.ResetMatrix();
            Canvas.ClipRect(strip);
            matrix = own;
            Canvas.SetMatrix(ToSkia(matrix));
            what.Draw(this);
            Canvas.Restore();
        }
    }

    void SetClip(Clip? next, in Matrix3x2 view)
    {
        if (clip != null) Canvas.Restore();
        clip = next;
        if (next == null) return;
        Canvas.Save();
        for (var c = next; c != null; c = c.Outer)
        {
            Canvas.SetMatrix(ToSkia(c.Node.World * view));
            var box = c.Node.Box;
            Canvas.ClipRect(new SKRect(box.X, box.Y, box.Right, box.Top), antialias: true);
        }
    }

    internal void End(Pictures pictures)
    {
        if (clip != null) Canvas.Restore();
        clip = null;
        Canvas.ResetMatrix();
        if (Exact) return;
        pictures.ScreenScale = canvasPixels;
        pictures.Memory.Tidy(canvasPixels);
    }

    /// <summary>Mirrors the rest of this drawable's drawing horizontally at its pivot.</summary>
    public void Mirror()
    {
        (matrix.M11, matrix.M12) = (-matrix.M11, -matrix.M12);
        Canvas.SetMatrix(ToSkia(matrix));
    }

    /// <summary>Applies a transform inside the current drawable, until the next call.</summary>
    internal void Enter(in Matrix3x2 inner) => Canvas.SetMatrix(ToSkia(inner * matrix));

    /// <summary>The shared paint, set to that colour and the current opacity. It is valid until the next call.</summary>
    public SKPaint Paint(Color color)
    {
        paint.ColorF = new SKColorF(color.R, color.G, color.B, color.A * Opacity);
        paint.ColorFilter = null;
        return paint;
    }

    internal SKPaint PaintForPicture(Color tint)
    {
        paint.ColorF = new SKColorF(0, 0, 0, tint.A * Opacity);
        paint.ColorFilter = tint is { R: 1, G: 1, B: 1 } ? null : tints.For(tint);
        return paint;
    }

    /// <summary>A picture, stretched over that place; its borders, if it has any, keep their shape.</summary>
    public void Draw(Sprite sprite, SKRect place, Color tint, float borderScale = 0, bool hollow = false)
    {
        if (place.Width <= 0 || place.Height <= 0) return;
        if (sprite.Borders is { } borders) DrawWithBorders(sprite, borders, place, tint, borderScale, hollow);
        else if (ImageOf(sprite, place.Size) is { } image) Draw(image, place, tint);
    }

    SKImage? ImageOf(Sprite sprite, SKSize units) =>
        ImageOf(sprite, units.Width * DrawingScale, units.Height * DrawingScale, settled, Exact);

    /// <summary>A picture at that many pixels or, while the size is changing, at a similar size. Null if it is deferred.</summary>
    internal SKImage? ImageOf(Sprite sprite, float width, float height, bool settled = true, bool exact = false)
    {
        var size = Sprite.WholePixels(width, height);
        if (sprite.Renditions.Find(size, settled, exact) is { } image) return image;
        if (Deferred == null) return sprite.Renditions.Draw(size);
        Deferred.Add(sprite, size);
        return null;
    }

    /// <summary>Draws a part of a picture; <paramref name="part"/> is in coordinates from 0, 0 to 1, 1.</summary>
    public void DrawPart(Sprite sprite, SKRect place, SKRect part, Color tint)
    {
        if (ImageOf(sprite, place.Size) is not { } image) return;
        var source = new SKRect(part.Left * image.Width, part.Top * image.Height, part.Right * image.Width, part.Bottom * image.Height);
        var target = new SKRect(place.Left + part.Left * place.Width, place.Top + part.Top * place.Height,
            place.Left + part.Right * place.Width, place.Top + part.Bottom * place.Height);
        Canvas.DrawImage(image, source, target, Smooth, PaintForPicture(tint));
    }

    /// <summary>Whether an image rendered for another scale is close enough to use.</summary>
    internal bool Takes(float scale) =>
        Math.Abs(scale / DrawingScale - 1) < .001f || !settled && Renditions.IsSimilar(scale / PixelsPerUnit);

    /// <summary>An image that was drawn for this place and scale.</summary>
    public void Draw(SKImage image, SKRect place, Color tint)
    {
        if (still && matrix is { M12: 0, M21: 0 }) SnapToPixels(ref place, image.Width, image.Height);
        Canvas.DrawImage(image, place, Smooth, PaintForPicture(tint));
    }

    /// <summary>Aligns an image of about the right size with the pixel grid.</summary>
    void SnapToPixels(ref SKRect place, int width, int height)
    {
        float dx = place.Width * Math.Abs(matrix.M11) - width, dy = place.Height * Math.Abs(matrix.M22) - height;
        if (Math.Abs(dx) > 1 || Math.Abs(dy) > 1) return;
        place = SKRect.Create(Snap(place.Left, dx, matrix.M11, matrix.M31), Snap(place.Top, dy, matrix.M22, matrix.M32),
            width / Math.Abs(matrix.M11), height / Math.Abs(matrix.M22));
    }

    static float Snap(float edge, float spare, float scale, float origin) =>
        (MathF.Round(edge * scale + origin + Math.Sign(scale) * spare / 2) - origin) / scale;

    void DrawWithBorders(Sprite sprite, Borders borders, SKRect place, Color tint, float borderScale, bool hollow)
    {
        float scale = borders.ScaleFor(place.Width, place.Height, sprite.FileSize.Y, borderScale);
        if (ImageOf(sprite, new(sprite.FileSize.X * scale, sprite.FileSize.Y * scale)) is not { } image) return;
        // Borders are drawn pixel for pixel, so the canvas must count in pixels of the image.
        float fileToImage = image.Height / sprite.FileSize.Y, unit = scale / fileToImage;
        var (left, right) = Middle(borders.Left * fileToImage, borders.Right * fileToImage, image.Width);
        var (top, bottom) = Middle(borders.Top * fileToImage, borders.Bottom * fileToImage, image.Height);
        var m = Matrix3x2.CreateScale(unit) * Matrix3x2.CreateTranslation(place.Left, place.Top) * matrix;
        float width = place.Width / unit, height = place.Height / unit;
        if (still && m is { M12: 0, M21: 0 } && Math.Abs(m.M22 - 1) < .03f && Math.Abs(Math.Abs(m.M11) - 1) < .03f)
        {
            float endX = MathF.Round(m.M31 + width * m.M11), endY = MathF.Round(m.M32 + height * m.M22);
            m = new(Math.Sign(m.M11), 0, 0, 1, MathF.Round(m.M31), MathF.Round(m.M32));
            (width, height) = (Math.Abs(endX - m.M31), endY - m.M32);
        }
        Canvas.SetMatrix(ToSkia(m));
        DrawNinePatch(image, new SKRectI(left, top, right, bottom), new SKRect(0, 0, width, height), tint, hollow);
        Canvas.SetMatrix(ToSkia(matrix));
    }

    void DrawNinePatch(SKImage image, SKRectI middle, SKRect place, Color tint, bool hollow)
    {
        if (!hollow)
        {
            Canvas.DrawImageNinePatch(image, middle, place, SKFilterMode.Linear, PaintForPicture(tint));
            return;
        }
        (frame.XDivs[0], frame.XDivs[1]) = (middle.Left, middle.Right);
        (frame.YDivs[0], frame.YDivs[1]) = (middle.Top, middle.Bottom);
        Canvas.DrawImageLattice(image, frame, place, SKFilterMode.Linear, PaintForPicture(tint));
    }

    /// <summary>The stretching part between two borders, in whole pixels and never empty.</summary>
    static (int Start, int End) Middle(float before, float after, int length)
    {
        int start = (int)MathF.Ceiling(before), end = length - (int)MathF.Ceiling(after);
        if (start < end) return (start, end);
        start = Math.Clamp((int)before, 0, length - 1);
        return (start, start + 1);
    }

    static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    public void Dispose()
    {
        paint.Dispose();
        nowhere.Dispose();
        tints.Dispose();
    }
}
