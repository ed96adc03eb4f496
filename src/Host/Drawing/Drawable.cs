using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>Something that can be seen, or touched, or both.</summary>
public abstract class Drawable : Component
{
    /// <summary>How it was drawn in the last frame, to tell what moves.</summary>
    internal Matrix3x2 LastMatrix;
    internal float LastScale;

    /// <summary>Multiplied into every colour.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Whether an interface picture keeps the touch from what lies under it.</summary>
    public bool Blocks { get; set; } = true;

    /// <summary>Draws with the node's pivot at 0, 0. Here, and only here, y points DOWN.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>The node's box as <see cref="Draw"/> sees it.</summary>
    protected SKRect DrawnBox
    {
        get
        {
            var box = Node.Box;
            return new(box.X, -box.Top, box.Right, -box.Y);
        }
    }

    /// <summary>Whether the point, in the node's own space with y up, is on it.</summary>
    protected internal virtual bool Hit(Vector2 point) => Node.Box.Contains(point);
}
