using System.Numerics;

namespace Lobbyhop.Host.Drawing;

public enum TextAlign { Left, Center, Right }
public enum TextVerticalAlign { Top, Middle, Bottom }

/// <summary>
/// Text in a named style of styles/texts.json, in its node's box. What is set here goes over the style.
/// Rich text knows b, i, color=#ff8800, size=30 and pictures: img=coin1.
/// </summary>
public class Label : Drawable
{
    public string Text { get; set; } = "";
    public string Style { get; set; } = "body";
    public float? FontSize { get; set; }
    public Color? Color { get; set; }
    public Color? Outline { get; set; }
    public TextAlign Align { get; set; } = TextAlign.Center;
    public TextVerticalAlign VerticalAlign { get; set; } = TextVerticalAlign.Middle;

    /// <summary>Breaks lines at the node's width.</summary>
    public bool Wrap { get; set; }

    /// <summary>Shrinks until it fits into the node. Unless set, one line does and wrapped text does not.</summary>
    public bool? BestFit { get; set; }

    /// <summary>From one baseline to the next, as a part of the font size; 0: as the style says.</summary>
    public float LineSpacing { get; set; }
    public bool Rich { get; set; }

    /// <summary>The size the text takes in its node's width, before any shrinking.</summary>
    public Vector2 MeasuredSize => default;

    /// <summary>How high the wrapped text is in that width.</summary>
    public float PreferredHeight(float width) { _ = width; return 0; }

    /// <summary>Where the caret stands before that 16-bit unit of a one-line text: x in the node's space.</summary>
    public float CaretAt(int index) { _ = index; return 0; }

    /// <summary>The place in the text nearest to an x of the node's space, never inside a character.</summary>
    public int IndexAt(float x) { _ = x; return 0; }

    protected internal override void Draw(Painter painter) { }
}
