using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// A dark cover over the whole screen with up to three round and three rectangular holes. They only show what is
/// below: touches never pass them. Tint is the cover's colour.
/// </summary>
public sealed class HoleCover : Drawable
{
    public const int MostOfAKind = 3;
    const float Corner = 12;

    readonly record struct Hole(Vector2 Center, Vector2 Extent);

    readonly Hole[] circles = new Hole[MostOfAKind], rectangles = new Hole[MostOfAKind];
    SKPath? shape;

    public HoleCover() => Tint = new Color(0, 0, 0, .7f);

    /// <summary>
    /// Sets a round hole by its centre and half size in the node's space. A wide hole is a capsule; a zero size closes it.
    /// </summary>
    public void SetRound(int index, Vector2 center, Vector2 extent) => Set(circles, index, new(center, extent));

    public void SetRectangle(int index, Vector2 center, Vector2 extent) => Set(rectangles, index, new(center, extent));

    /// <summary>Closes all holes.</summary>
    public void Clear()
    {
        Array.Clear(circles);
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
        foreach (var hole in circles) AddHole(open, hole, Math.Min(hole.Extent.X, hole.Extent.Y));
        foreach (var hole in rectangles) AddHole(open, hole, Corner);
        using SKPath coverPath = cover.Detach(), holes = open.Detach();
        return coverPath.Op(holes, SKPathOp.Difference);
    }

    static void AddHole(SKPathBuilder path, Hole hole, float corner)
    {
        var (center, extent) = hole;
        if (extent is { X: > 0, Y: > 0 })
            path.AddRoundRect(SKRect.Create(center.X - extent.X, -center.Y - extent.Y, extent.X * 2, extent.Y * 2), corner, corner);
    }

    protected internal override void Draw(Painter painter) => painter.Canvas.DrawPath(shape ??= MakeShape(), painter.Paint(Tint));
    protected internal override bool Hit(Vector2 point) => true;
    protected internal override void OnDestroy() => Reshape();
}
