using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// A dark cover over the whole screen with up to three elliptic and three rectangular holes. They only show what is
/// below: touches never pass them. Tint is the cover's colour.
/// </summary>
public sealed class HoleCover : Drawable
{
    public const int MostOfAKind = 3;

    public HoleCover() => Tint = new Color(0, 0, 0, .7f);

    /// <summary>Sets one of the elliptic holes: its middle in the node's space and its half-axes; nothing for no hole.</summary>
    public void SetEllipse(int index, Vector2 center, Vector2 halfAxes) { _ = index; _ = center; _ = halfAxes; }

    public void SetRectangle(int index, Vector2 center, Vector2 halfAxes) { _ = index; _ = center; _ = halfAxes; }

    public void Clear() { }

    protected internal override void Draw(Painter painter) { }
    protected internal override bool Hit(Vector2 point) => true;
}
