using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>A component that is drawn, touchable, or both.</summary>
public abstract class Drawable : Component
{
    /// <summary>The matrix of the last frame, to detect movement.</summary>
    internal Matrix3x2 LastMatrix;
    internal float LastScale;

    /// <summary>Multiplied into every colour.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Whether an interface picture blocks touches to what is under it.</summary>
    public bool Blocks { get; set; } = true;

    /// <summary>Draws with the node's pivot at 0, 0. Here, and only here, y points DOWN.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>A part of the node's box that it paints with opaque colours; null if there is none.</summary>
    internal virtual Box? OpaqueBox => null;

    /// <summary>The node's box as <see cref="Draw"/> sees it.</summary>
    protected SKRect DrawnBox
    {
        get
        {
            var box = Node.Box;
            return new(box.X, -box.Top, box.Right, -box.Y);
        }
    }

    /// <summary>Hit test for a point in the node's own space, y up.</summary>
    protected internal virtual bool Hit(Vector2 point) => Node.Box.Contains(point);
}
