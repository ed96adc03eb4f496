using System.Collections.Concurrent;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Lobbyhop.Host.Drawing;

/// <summary>A font file, with its glyph outlines and its shaping.</summary>
sealed class Typeface
{
    /// <summary>The size at which outlines are kept.</summary>
    const float OutlineSize = 64;

    /// <summary>Shapes stay smooth when they are drawn that much larger.</summary>
    const float Precision = 4;
    // The names of the tables with coloured glyphs: CBDT, COLR, sbix, SVG.
    static readonly uint[] colorTables = [0x43424454, 0x434f4c52, 0x73626978, 0x53564720];

    readonly SKTypeface typeface;
    readonly Font shaping;
    readonly SKFont drawing;
    readonly float unitsPerEm;
    readonly ConcurrentDictionary<(ushort Glyph, GlyphStroke GlyphStroke), SKPath> shapes = new();

    public Typeface(SKTypeface typeface)
    {
        this.typeface = typeface;
        using var blob = typeface.OpenStream(out int index).ToHarfBuzzBlob();
        using var face = new Face(blob, (uint)index) { UnitsPerEm = typeface.UnitsPerEm };
        unitsPerEm = typeface.UnitsPerEm;
        shaping = new Font(face);
        shaping.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        shaping.SetFunctionsOpenType();
        drawing = FontOf(OutlineSize);
        Colored = typeface.GetTableTags().Any(colorTables.Contains);
    }

    /// <summary>Emoji: drawn as they are, without outline or colour of their own.</summary>
    public bool Colored { get; }

    public bool Has(int rune) => drawing.ContainsGlyph(rune);

    public SKFont FontOf(float size) =>
        new(typeface, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };

    /// <summary>Chooses and places the glyphs of a part of a text, in parts of the font size.</summary>
    public Glyph[] Shape(string text, int start, int length, bool rightToLeft)
    {
        using var buffer = new HarfBuzzSharp.Buffer { ClusterLevel = ClusterLevel.MonotoneCharacters };
        buffer.AddUtf16(text.AsSpan(), start, length);
        buffer.GuessSegmentProperties();
        buffer.Direction = rightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        lock (shaping) shaping.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        var glyphs = new Glyph[infos.Length];
        float x = 0;
        for (int i = 0; i < glyphs.Length; i++)
        {
            float advance = positions[i].XAdvance / unitsPerEm;
            glyphs[i] = new((ushort)infos[i].Codepoint, (int)infos[i].Cluster, x, advance, positions[i].XOffset / unitsPerEm,
                -positions[i].YOffset / unitsPerEm);
            x += advance;
        }
        return glyphs;
    }

    /// <summary>Adds a glyph's shape to a path. Letters that no typeface has are boxes.</summary>
    public void Draw(ushort glyph, GlyphStroke stroke, float size, float x, float y, SKPathBuilder path)
    {
        float scale = size / OutlineSize;
        path.AddPath(shapes.GetOrAdd((glyph, stroke), MakeShape), new SKMatrix(scale, 0, x, 0, scale, y, 0, 0, 1));
    }

    SKPath MakeShape((ushort Glyph, GlyphStroke GlyphStroke) key)
    {
        SKPath? plain;
        lock (drawing) plain = key.Glyph == 0 ? MissingLetter() : drawing.GetGlyphPath(key.Glyph);
        if (plain == null || key.GlyphStroke.Width == 0) return plain ?? new SKPath();
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.StrokeAndFill,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeWidth = key.GlyphStroke.Width * OutlineSize,
        };
        if (key.GlyphStroke.Rounding > 0) pen.PathEffect = SKPathEffect.CreateCorner(key.GlyphStroke.Rounding * OutlineSize);
        using (plain)
        {
            var shape = pen.GetFillPath(plain, Precision);
            // A path computes its bounds lazily. Doing it here keeps later use from two threads read-only.
            _ = shape.Bounds;
            BackgroundTasks.Run(shape, s => shapes[key] = WithoutOverlaps(s));
            return shape;
        }
    }

    /// <summary>
    /// A simplified path draws four times faster, which matters for numbers that change every frame, but is slow to make.
    /// </summary>
    static SKPath WithoutOverlaps(SKPath shape)
    {
        using var simple = shape.Simplify();
        return simple?.ToWinding() is { } winding ? Clockwise(winding) : shape;
    }

    /// <summary>Normalises the winding: overlapping glyphs with opposite windings would leave holes.</summary>
    static SKPath Clockwise(SKPath shape)
    {
        if (AreaOf(shape) >= 0) return shape;
        using var turned = new SKPathBuilder();
        turned.ReverseAddPath(shape);
        shape.Dispose();
        return turned.Detach();
    }

    /// <summary>Above 0 when its outer edge runs clockwise.</summary>
    static float AreaOf(SKPath shape)
    {
        float area = 0;
        var points = new SKPoint[4];
        using var verbs = shape.CreateIterator(forceClose: true);
        while (verbs.Next(points) is var verb && verb != SKPathVerb.Done)
        {
            int last = verb switch { SKPathVerb.Line => 1, SKPathVerb.Quad or SKPathVerb.Conic => 2, SKPathVerb.Cubic => 3, _ => 0 };
            for (int i = 0; i < last; i++) area += points[i].X * points[i + 1].Y - points[i + 1].X * points[i].Y;
        }
        return area;
    }

    static SKPath MissingLetter()
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(new SKRect(.06f * OutlineSize, -.7f * OutlineSize, .54f * OutlineSize, 0), 5, 5);
        path.AddRoundRect(new SKRect(.14f * OutlineSize, -.62f * OutlineSize, .46f * OutlineSize, -.08f * OutlineSize), 2, 2,
            SKPathDirection.CounterClockwise);
        return path.Detach();
    }
}

/// <summary>A letter's shape at its place, in parts of the font size; <see cref="Index"/> is its place in the text.</summary>
readonly record struct Glyph(ushort Id, int Index, float X, float Advance, float OffsetX, float OffsetY);

/// <summary>How much bolder glyphs get and how round their corners are, as fractions of the font size.</summary>
readonly record struct GlyphStroke(float Width, float Rounding = 0);
