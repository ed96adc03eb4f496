using System.Numerics;
using Lobbyhop.Host.Layouts;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

public enum TextAlign { Left, Center, Right }
public enum TextVerticalAlign { Top, Middle, Bottom }

/// <summary>
/// Text in a named style of styles/, in its node's box. Properties set here override the style. Rich text supports b, i,
/// color=#ff8800, size=30 and pictures: img=coin1. Presses pass through it, unless <see cref="Drawable.Blocks"/> is set.
/// </summary>
public class Label : Drawable
{
    string text = "", style = "body";
    float? fontSize;
    float lineSpacing;
    Color? color, outline;
    TextAlign align = TextAlign.Center;
    TextVerticalAlign verticalAlign = TextVerticalAlign.Middle;
    bool wrap, rich;
    bool? bestFit;

    // Each stage of the text layout is cached until one of its inputs changes.
    TextStyle? look;
    List<Piece>? pieces;
    TextBlock? block;
    TextImage? image;

    /// <summary>The same text at a new scale, while another thread renders it.</summary>
    TextImage? sharper;

    public Label() => Blocks = false;

    public string Text { get => text; set => Change(ref text, value ?? ""); }

    /// <summary>One or more style names; later ones override earlier ones: "title win", "button green".</summary>
    [Names("style")]
    public string Style { get => style; set => Change(ref style, value); }
    public float? FontSize { get => fontSize; set => Change(ref fontSize, value); }
    public Color? Color { get => color; set => Change(ref color, value); }
    public Color? Outline { get => outline; set => Change(ref outline, value); }
    public TextAlign Align { get => align; set => Change(ref align, value); }
    public TextVerticalAlign VerticalAlign { get => verticalAlign; set => Change(ref verticalAlign, value); }

    /// <summary>Breaks lines at the node's width.</summary>
    public bool Wrap { get => wrap; set => Change(ref wrap, value); }

    /// <summary>Shrinks the text until it fits the node. Defaults to true for single lines and false for wrapped text.</summary>
    public bool? BestFit { get => bestFit; set => Change(ref bestFit, value); }

    /// <summary>Line height as a multiple of the font size; 0 uses the style's.</summary>
    public float LineSpacing { get => lineSpacing; set => Change(ref lineSpacing, value); }
    public bool Rich { get => rich; set => Change(ref rich, value); }

    /// <summary>The size the text takes, in the node's width if it wraps, before any shrinking.</summary>
    public Vector2 MeasuredSize => Measure(wrap ? Node.Width : 0);

    /// <summary>The size when wrapped at that width; 0 means no wrapping.</summary>
    public Vector2 Measure(float width)
    {
        float rims = Look.Rim * 2;
        var lines = BreakLines(width > 0 ? width - rims : 0);
        return new(lines.Max(line => line.Width) + rims, TextBlock.HeightOf(lines, Look.LineSpacing));
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        (look, pieces, block) = (null, null, null);
        Node?.LayoutChanged();
    }

    TextStyle Look => look ??= MakeLook();

    TextStyle MakeLook()
    {
        var named = Stage.TextStyles.Get(style);
        return named with
        {
            Size = fontSize ?? named.Size,
            Color = color ?? named.Color,
            Foot = color == null ? named.Foot : null,
            Outline = outline ?? named.Outline,
            LineSpacing = lineSpacing > 0 ? lineSpacing : named.LineSpacing,
        };
    }

    List<Piece> Pieces => pieces ??= MakePieces();

    List<Piece> MakePieces()
    {
        var plain = new Span(0, text.Length, Look.Size, Look.Bold);
        return Shaper.Shape(text, rich ? RichText.Read(text, plain) : [plain], Stage.Pictures);
    }

    TextBlock Block
    {
        get
        {
            var place = DrawnBox;
            return block != null && block.Box == place ? block : block = MakeBlock(place);
        }
    }

    TextBlock MakeBlock(SKRect box)
    {
        float zoom = bestFit ?? !wrap ? TextBlock.FittingZoom(Pieces, box.Size, wrap, Look) : 1;
        DropImages();
        return new()
        {
            Lines = BreakLines(wrap ? box.Width / zoom - Look.Rim * 2 : 0),
            Box = box,
            Align = align,
            VerticalAlign = verticalAlign,
            Spacing = Look.LineSpacing,
            Zoom = zoom,
        };
    }

    List<TextLine> BreakLines(float width) => align == TextAlign.Center
        ? TextLine.BreakEvenly(Pieces, width, Look.Size)
        : TextLine.Break(Pieces, width, Look.Size);

    protected internal override void Draw(Painter painter)
    {
        if (text == "") return;
        var laidOut = Block;
        if (image == null || !painter.Takes(image.Scale)) Rescale(laidOut, painter);
        if (painter.Deferred is { } jobs)
        {
            if (!image!.IsDone) jobs.Add(image);
            return;
        }
        image!.Render();
        if (image.Image is { } rendered) painter.Draw(rendered, image.Place, Tint);
    }

    /// <summary>An image of a similar scale stays on the screen until the exact one is rendered in the background.</summary>
    void Rescale(TextBlock laidOut, Painter painter)
    {
        if (image == null || painter.Exact || !Renditions.IsSimilar(image.Scale / painter.DrawingScale))
        {
            DropImages();
            image = new(laidOut, Look, painter.DrawingScale);
        }
        else if (sharper == null)
        {
            sharper = new(laidOut, Look, painter.DrawingScale);
            BackgroundTasks.Run(sharper, static next => next.Render());
        }
        else if (sharper.IsDone)
        {
            image.Dispose();
            image = sharper;
            sharper = null;
        }
    }

    void DropImages()
    {
        image?.Dispose();
        sharper?.Dispose();
        image = sharper = null;
    }

    /// <summary>The caret's x in the node's space before the given UTF-16 index of a one-line text.</summary>
    public float CaretAt(int index)
    {
        var laidOut = Block;
        float caret = laidOut.StartOf(laidOut.Lines[0]);
        bool found = false;
        laidOut.Place((piece, x, _) =>
        {
            if (found || index < piece.Start || index > piece.Start + piece.Length) return;
            found = index < piece.Start + piece.Length;
            caret = x + piece.CaretAt(index) * laidOut.Zoom;
        });
        return caret;
    }

    /// <summary>The text index nearest to an x in the node's space, never inside a character.</summary>
    public int IndexAt(float x)
    {
        int nearest = 0;
        float distance = float.MaxValue;
        for (int i = 0; i <= text.Length; i++)
        {
            if (i > 0 && i < text.Length && char.IsLowSurrogate(text[i])) continue;
            float away = Math.Abs(CaretAt(i) - x);
            if (away < distance) (nearest, distance) = (i, away);
        }
        return nearest;
    }

    protected internal override void OnDestroy() => DropImages();
}
