using System.Numerics;

namespace Lobbyhop.Host;

/// <summary>
/// Where a node is. It has a size, a pivot in it and anchors in its parent, so the same numbers place a guest
/// (no size, anchors in the middle) and a panel that follows the edges of the screen. y points up.
/// </summary>
public sealed partial class Node
{
    static readonly Vector2 middle = new(.5f, .5f);
    Vector2 at, sizeDelta, pivot = middle, anchorMin = middle, anchorMax = middle, scale = Vector2.One;
    float rotation;
    Matrix3x2 world;
    Vector2 size;
    bool placeKnown;

    /// <summary>The pivot's place, from the anchors' place in the parent.</summary>
    public Vector2 At { get => at; set { if (at != value) { at = value; Moved(); } } }

    /// <summary>The size beyond what the anchors span; with anchors in one point, the size.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set { if (sizeDelta != value) { sizeDelta = value; Resized(); } } }

    /// <summary>0, 0 is the lower left corner of the node, 1, 1 the upper right one.</summary>
    public Vector2 Pivot { get => pivot; set { if (pivot != value) { pivot = value; Moved(); } } }
    public Vector2 AnchorMin { get => anchorMin; set { if (anchorMin != value) { anchorMin = value; Resized(); } } }
    public Vector2 AnchorMax { get => anchorMax; set { if (anchorMax != value) { anchorMax = value; Resized(); } } }
    public Vector2 Scale { get => scale; set { if (scale != value) { scale = value; Moved(); } } }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get => rotation; set { if (rotation != value) { rotation = value; Moved(); } } }

    /// <summary>Transparency of the node with everything below it.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>The layer this node and what is below it are drawn in; null: as the parent.</summary>
    public Layer? Layer { get; set; }

    /// <summary>
    /// The place within the layer, of this node and what is below it; null: as the parent. Equal orders are drawn in tree order.
    /// </summary>
    public int? Order { get; set; }

    /// <summary>Places that a row, column or grid gives to its children leave this one out.</summary>
    public bool IgnoreLayout { get; set; }

    public Vector2 Size
    {
        get { Place(); return size; }
        set => SizeDelta = value - (parent?.Size ?? default) * (anchorMax - anchorMin);
    }

    public float Width { get => Size.X; set => Size = new(value, Size.Y); }
    public float Height { get => Size.Y; set => Size = new(Size.X, value); }

    /// <summary>The pivot's place from the parent's pivot.</summary>
    public Vector2 Position
    {
        get => AnchorPoint() + at;
        set => At = value - AnchorPoint();
    }

    public Matrix3x2 World { get { Place(); return world; } }

    public Vector2 WorldPosition
    {
        get => World.Translation;
        set => Position = parent == null ? value : parent.ToLocal(value);
    }

    /// <summary>The node's rectangle around its pivot.</summary>
    public Box Box { get { var s = Size; return new(-pivot.X * s.X, -pivot.Y * s.Y, s.X, s.Y); } }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    public Vector2 ToLocal(Vector2 point) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(point, inverse) : default;

    /// <summary>Keeps the given world transform under a new parent.</summary>
    void PlaceInWorld(Matrix3x2 seen)
    {
        var around = parent?.World ?? Matrix3x2.Identity;
        var (wanted, given) = (Lengths(seen), Lengths(around));
        if (given.X == 0 || given.Y == 0) return;
        Scale = new Vector2(MathF.CopySign(wanted.X, scale.X), MathF.CopySign(wanted.Y, scale.Y)) / given;
        Rotation = Degrees(seen, scale.X < 0) - Degrees(around, mirrored: false);
        WorldPosition = seen.Translation;
    }

    static Vector2 Lengths(Matrix3x2 m) => new(new Vector2(m.M11, m.M12).Length(), new Vector2(m.M21, m.M22).Length());

    static float Degrees(Matrix3x2 m, bool mirrored) =>
        (mirrored ? MathF.Atan2(-m.M12, -m.M11) : MathF.Atan2(m.M12, m.M11)) * 180 / MathF.PI;

    /// <summary>Fills the parent, less the margins.</summary>
    public void Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        SizeDelta = new(-left - right, -top - bottom);
        At = new(left * (1 - pivot.X) - right * pivot.X, bottom * (1 - pivot.Y) - top * pivot.Y);
    }

    /// <summary>Both anchors in one point of the parent, the node's place kept relative to it.</summary>
    public void Anchor(Vector2 point) => (AnchorMin, AnchorMax) = (point, point);

    Vector2 AnchorPoint()
    {
        if (parent == null) return default;
        var box = parent.Box;
        return new Vector2(box.X, box.Y) + box.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
    }

    void Place()
    {
        if (placeKnown) return;
        size = sizeDelta + (parent?.Size ?? default) * (anchorMax - anchorMin);
        placeKnown = true;
        var position = Position;
        world = Matrix3x2.CreateScale(scale);
        if (rotation != 0) world *= Matrix3x2.CreateRotation(rotation * MathF.PI / 180);
        world.Translation = position;
        if (parent != null) world *= parent.World;
    }

    void Moved()
    {
        if (!placeKnown) return;
        placeKnown = false;
        foreach (var child in children) child.Moved();
    }

    void Resized()
    {
        Moved();
        MarkResized();
        parent?.LayoutChanged();
    }

    void MarkResized()
    {
        if (ActiveInTree) Stage.Current.Layout.Resized(this);
        foreach (var child in children)
            if (child.anchorMin != child.anchorMax) child.MarkResized();
    }

    /// <summary>Asks the rows, columns and grids around here to place their children anew in this frame's layout step.</summary>
    public void LayoutChanged()
    {
        if (ActiveInTree) Stage.Current.Layout.Changed(this);
    }
}
