using System.Runtime.InteropServices;
using Lobbyhop.Host.Drawing;

/// <summary>Changes one coordinate of a node and keeps the other; also random offsets and shuffling.</summary>
public static class TransformExtension
{
    public static void SetSizeWidth(this Node node, float x) => node.SizeDelta = node.SizeDelta with { X = x };
    public static void SetSizeHeight(this Node node, float y) => node.SizeDelta = node.SizeDelta with { Y = y };
    public static void SetAnchorPosX(this Node node, float x) => node.At = node.At with { X = x };
    public static void SetAnchorPosY(this Node node, float y) => node.At = node.At with { Y = y };

    public static void SetX(this Node node, float x) => node.WorldPosition = node.WorldPosition with { X = x };
    public static void SetY(this Node node, float y) => node.WorldPosition = node.WorldPosition with { Y = y };
    public static void SetPosition2D(this Node node, Vector2 target) => node.WorldPosition = target;

    public static void SetLocalX(this Node node, float x) => node.Position = node.Position with { X = x };
    public static void SetLocalY(this Node node, float y) => node.Position = node.Position with { Y = y };
    public static void MoveLocalX(this Node node, float deltaX) => node.MoveLocalXY(deltaX, 0);
    public static void MoveLocalY(this Node node, float deltaY) => node.MoveLocalXY(0, deltaY);
    public static void MoveLocalXY(this Node node, float deltaX, float deltaY) => node.Position += new Vector2(deltaX, deltaY);

    public static void SetLocalScaleX(this Node node, float x) => node.Scale = node.Scale with { X = x };
    public static void SetLocalScaleY(this Node node, float y) => node.Scale = node.Scale with { Y = y };

    public static void SetColorAlpha(this Drawable graphic, float a) => graphic.Tint = graphic.Tint.WithAlpha(a);

    /// <summary>Turns the node's top towards a point in the world, and then by <paramref name="angle"/> degrees more.</summary>
    public static void LookAt2D(this Node node, Vector2 target, float angle = 0)
    {
        var way = (node.Parent?.ToLocal(target) ?? target) - node.Position;
        node.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + angle - 90;
    }

    public static void LookAt2D(this Node node, Node target, float angle = 0) => node.LookAt2D(target.WorldPosition, angle);

    public static void Times(this int count, Action action)
    {
        for (int i = 0; i < count; i++) action();
    }

    /// <summary>A random number that is at most <paramref name="delta"/> away from this one.</summary>
    public static float Delta(this float number, float delta) => number + delta * (2 * Stage.Current.Random.NextSingle() - 1);

    /// <param name="percent">0.1 is ten percent.</param>
    public static float DeltaPercent(this float number, float percent) => number.Delta(number * percent);

    /// <param name="seed">The same seed gives the same order; without one, the game's random source decides.</param>
    public static void Shuffle<T>(this List<T> list, int? seed = null) =>
        (seed is { } given ? new Random(given) : Stage.Current.Random).Shuffle(CollectionsMarshal.AsSpan(list));
}
