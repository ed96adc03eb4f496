/*
 * Turns one laid-out text into an image. The constructor has the block report where each piece
 * goes, and Collect sorts them: words become glyph paths, grouped by line and colour, plus one
 * joint outline, while pictures and coloured glyphs wait in a list. Draw measures all of this,
 * makes a surface that holds it and paints outline, letters and pictures in that order. It empties
 * the path builders on the way, so an instance is good for one Draw; the caller owns the returned
 * image.
 */
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// Draws a laid-out text: an outline that hangs a little lower, so that the letters seem thick, then the letters with
/// rounded corners and a gradient where the style has these. y points down.
/// </summary>
sealed class TextPainter : IDisposable
{
    /// <summary>Parts of the font size.</summary>
    const float Hang = .06f, Fatter = .02f, Rounding = .08f, CapitalHeight = .72f;

    /// <summary>Below this size rounding would eat the letters.</summary>
    const float RoundedFrom = 20;

    readonly TextBlock block;
    readonly TextStyle style;
    readonly float size;
    readonly GlyphStroke letterNib, outlineNib;

    /// <summary>Letters of one line and colour.</summary>
    readonly Dictionary<(float Baseline, Color? Color), SKPathBuilder> letters = [];
    /// <summary>
    /// Filled even when the style has no outline, because Draw takes the bounds of the words from
    /// it.
    /// </summary>
    readonly SKPathBuilder outline = new();
    readonly List<(Piece Piece, float X, float Y)> pictures = [];

    public TextPainter(TextBlock block, TextStyle style)
    {
        (this.block, this.style) = (block, style);
        size = style.Size * block.Zoom;
        // Without an outline both nibs keep width 0, which gives the plain glyph shapes.
        if (style.Outline != null)
        {
            letterNib = new(Fatter, size >= RoundedFrom ? Rounding : 0);
            // A stroke straddles the letter's edge and only its outer half shows, so an outline of
            // .1 needs a nib of .2.
            outlineNib = new(style.OutlineWidth * 2);
        }
        block.Place(Collect);
    }

    void Collect(Piece piece, float x, float y)
    {
        if (piece.Picture != null || piece.Typeface is { Colored: true }) pictures.Add((piece, x, y));
        else if (piece.Kind == PieceKind.Word)
        {
            // All pieces of a line get the very same baseline, so the float works as an exact key.
            if (!letters.TryGetValue((y, piece.Look.Color), out var path)) path = letters[(y, piece.Look.Color)] = new();
            float high = piece.Look.Size * block.Zoom;
            foreach (var glyph in piece.Glyphs)
            {
                // Glyph positions are fractions of the font size: with size 24 and zoom .5, an X
                // of .5 lies 6 units right of the piece's start.
                float left = x + (glyph.X + glyph.OffsetX) * high, line = y + glyph.OffsetY * high;
                piece.Typeface!.Draw(glyph.Id, letterNib, high, left, line, path);
                piece.Typeface.Draw(glyph.Id, outlineNib, high, left, line, outline);
            }
        }
    }

    /// <summary>The rendered text and its bounds; null if nothing is visible.</summary>
    public (SKImage Image, SKRect Place)? Draw(float pixelsPerUnit)
    {
        using var shape = outline.Detach();
        var bounds = shape.Bounds;
        // Empty bounds are replaced, not joined, or their zeros would stretch the image to the
        // origin.
        foreach (var (piece, x, y) in pictures) bounds = bounds.IsEmpty ? PlaceOf(piece, x, y) : SKRect.Union(bounds, PlaceOf(piece, x, y));
        if (bounds.IsEmpty) return null;
        // Whole pixels from the node's pivot, so that a text that changes does not tremble.
        var pixels = SKRectI.Ceiling(SKRect.Create((bounds.Left - 1) * pixelsPerUnit, (bounds.Top - 1) * pixelsPerUnit,
            (bounds.Width + 2) * pixelsPerUnit, (bounds.Height + 2 + size * Hang) * pixelsPerUnit), outwards: true);

        using var surface = SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height, SKImageInfo.PlatformColorType,
            SKAlphaType.Premul));
        // Points are scaled first and shifted by whole pixels after that, although the calls read
        // the other way round.
        surface.Canvas.Translate(-pixels.Left, -pixels.Top);
        surface.Canvas.Scale(pixelsPerUnit);
        if (style.Outline is { } color) DrawOutline(surface.Canvas, shape, color, 1 / pixelsPerUnit);
        DrawLetters(surface.Canvas);
        foreach (var (piece, x, y) in pictures) DrawPicture(surface.Canvas, piece, x, y);
        return (surface.Snapshot(),
            new(pixels.Left / pixelsPerUnit, pixels.Top / pixelsPerUnit, pixels.Right / pixelsPerUnit, pixels.Bottom / pixelsPerUnit));
    }

    void DrawOutline(SKCanvas canvas, SKPath shape, Color color, float pixel)
    {
        using var paint = new SKPaint { IsAntialias = true, ColorF = ToSkia(color) };
        // Copies one pixel apart merge into a solid edge. With size 40 and 2 pixels per unit they
        // hang 2.4, 1.9, 1.4, .9 and .4 units low, and the last one below hangs 0.
        for (float low = size * Hang; low > 0; low -= pixel)
        {
            canvas.Save();
            canvas.Translate(0, low);
            canvas.DrawPath(shape, paint);
            canvas.Restore();
        }
        canvas.DrawPath(shape, paint);
    }

    void DrawLetters(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var ((baseline, color), builder) in letters)
        {
            using var path = builder.Detach();
            paint.ColorF = ToSkia(color ?? style.Color);
            // Only letters without a colour of their own get the gradient; null also clears the
            // shader of the previous group.
            using var shader = color == null && style.Foot is { } foot ? Gradient(baseline, foot) : null;
            paint.Shader = shader;
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>
    /// Runs from the top of the capitals to the baseline, 36 units at size 50. Clamping gives
    /// descenders the plain foot colour.
    /// </summary>
    SKShader Gradient(float baseline, Color foot) =>
        SKShader.CreateLinearGradient(new SKPoint(0, baseline - size * CapitalHeight), new SKPoint(0, baseline),
        [ToSkia(style.Color), ToSkia(foot)], SKColorSpace.CreateSrgb(), SKShaderTileMode.Clamp);

    /// <summary>A picture's middle is that of the capitals; emoji reach a little below the line.</summary>
    SKRect PlaceOf(Piece piece, float x, float y)
    {
        // At size 40 the box is 50 high and starts 39.25 above the baseline, so its middle is
        // 14.25 above, about .357 of the size as in TextBlock.
        float high = piece.Look.Size * block.Zoom * 1.25f;
        return SKRect.Create(x, y - high * .785f, piece.Width * block.Zoom, high);
    }

    void DrawPicture(SKCanvas canvas, Piece piece, float x, float y)
    {
        if (piece.Picture != null)
        {
            piece.Picture.DrawArt(canvas, PlaceOf(piece, x, y));
            return;
        }
        float high = piece.Look.Size * block.Zoom;
        // Coloured glyphs are drawn as text, since a path would lose their colours.
        using var font = piece.Typeface!.FontOf(high);
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(piece.Glyphs.Select(glyph => glyph.Id).ToArray(), font,
            piece.Glyphs.Select(glyph => new SKPoint((glyph.X + glyph.OffsetX) * high, glyph.OffsetY * high)).ToArray());
        using var blob = builder.Build();
        using var paint = new SKPaint { IsAntialias = true, ColorF = ToSkia(piece.Look.Color ?? style.Color) };
        if (blob != null) canvas.DrawText(blob, x, y, paint);
    }

    static SKColorF ToSkia(Color color) => new(color.R, color.G, color.B, color.A);

    public void Dispose()
    {
        outline.Dispose();
        foreach (var path in letters.Values) path.Dispose();
    }
}
