namespace Lobbyhop.Host.Drawing;

/// <summary>How a text looks.</summary>
sealed record TextStyle
{
    public float Size { get; init; } = 24;
    public Color Color { get; init; } = Color.Black;

    /// <summary>The bottom colour of a gradient.</summary>
    public Color? Foot { get; init; }
    public Color? Outline { get; init; }

    /// <summary>As a part of the size, like the line spacing.</summary>
    public float OutlineWidth { get; init; } = .1f;
    public float Rim => Outline == null ? 0 : OutlineWidth * Size;
    public float LineSpacing { get; init; } = 1.25f;
    public bool Bold { get; init; } = true;

    /// <summary>As the files write it.</summary>
    public FontWeight Weight { init => Bold = value == FontWeight.Bold; }

    public enum FontWeight { Normal, Bold }
}
