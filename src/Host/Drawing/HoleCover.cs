using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// A dark cover over the whole screen with up to three elliptic and three rectangular holes. They only show what is
/// below: touches never pass them. Tint is the cover's colour.
/// </summary>
public sealed class HoleCover : Drawable
{
    public const int MostOfAKind = 3;

    readonly record struct Hole(Vector2 Center, Vector2 HalfAxes);

    readonly Hole[] ellipses = new Hole[MostOfAKind], rectangles = new Hole[MostOfAKind];
    SKPath? shape;

    public HoleCover() => Tint = new Color(0, 0, 0, .7f);

    /// <summary>Sets one of the elliptic holes: its middle in the node's space and its half-axes. Without an extent it is closed.</summary>
    public void SetEllipse(int index, Vector2 center, Vector2 halfAxes) => Set(ellipses, index, new(center, halfAxes));

    public void SetRectangle(int index, Vector2 center, Vector2 halfAxes) => Set(rectangles, index, new(center, halfAxes));

    /// <summary>Closes all holes.</summary>
    public void Clear()
    {
        Array.Clear(ellipses);
        Array.Clear(rectangles);
        Reshape();
    }

    void Set(Hole[] holes, int index, Hole hole)
    {
        if (holes[index] == hole) return;
        holes[index] = hole;
        Reshape();
    }

    void Reshape()
    {
        shape?.Dispose();
        shape = null;
    }

    SKPath MakeShape()
    {
        // Far larger than the screen: the cover may be scaled or moved and still hides everything.
        using var cover = new SKPathBuilder();
        cover.AddRect(new SKRect(-4 * View.Width, -4 * View.Height, 4 * View.Width, 4 * View.Height));
        using var open = new SKPathBuilder();
        foreach (var hole in ellipses) if (hole.HalfAxes is { X: > 0, Y: > 0 }) open.AddOval(Bounds(hole));
        foreach (var hole in rectangles) if (hole.HalfAxes is { X: > 0, Y: > 0 }) open.AddRoundRect(Bounds(hole), 12, 12);
        using SKPath coverPath = cover.Detach(), holes = open.Detach();
        return coverPath.Op(holes, SKPathOp.Difference);
    }

    static SKRect Bounds(Hole hole) =>
        SKRect.Create(hole.Center.X - hole.HalfAxes.X, -hole.Center.Y - hole.HalfAxes.Y, hole.HalfAxes.X * 2, hole.HalfAxes.Y * 2);

    protected internal override void Draw(Painter painter) => painter.Canvas.DrawPath(shape ??= MakeShape(), painter.Paint(Tint));
    protected internal override bool Hit(Vector2 point) => true;
    protected internal override void OnDestroy() => Reshape();
}
