using System.Numerics;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host;

/// <summary>Tweens as sentences: <c>node.ScaleTo(1.1f, .2f).Eased(Ease.OutBack).Then(Close)</c>.</summary>
public static class TweenVerbs
{
    public static Tween MoveTo(this Node node, Vector2 position, float seconds) =>
        From(node, seconds, () => node.Position, position, v => node.Position = v);

    /// <summary>To an anchored place, like <see cref="Node.At"/>.</summary>
    public static Tween MoveAtTo(this Node node, Vector2 at, float seconds) =>
        From(node, seconds, () => node.At, at, v => node.At = v);

    public static Tween MoveWorldTo(this Node node, Vector2 position, float seconds) =>
        From(node, seconds, () => node.WorldPosition, position, v => node.WorldPosition = v);

    /// <summary>Moves to a world position along an arc of the given height.</summary>
    public static Tween ThrowWorldTo(this Node node, Vector2 position, float height, float seconds)
    {
        Vector2 from = default;
        return Play(new Tween(node, seconds,
            t => node.WorldPosition = from + (position - from) * t + new Vector2(0, 4 * t * (1 - t) * height)))
            .OnBegin(() => from = node.WorldPosition);
    }

    public static Tween ScaleTo(this Node node, float scale, float seconds) => node.ScaleTo(new Vector2(scale), seconds);

    public static Tween ScaleTo(this Node node, Vector2 scale, float seconds) =>
        From(node, seconds, () => node.Scale, scale, v => node.Scale = v);

    public static Tween TurnTo(this Node node, float degrees, float seconds) =>
        From(node, seconds, () => node.Rotation, degrees, v => node.Rotation = v);

    public static Tween FadeTo(this Node node, float opacity, float seconds) =>
        From(node, seconds, () => node.Opacity, opacity, v => node.Opacity = v);

    public static Tween TintTo(this Drawable picture, Color tint, float seconds)
    {
        Color from = default;
        return Play(new Tween(picture.Node, seconds, t => picture.Tint = Color.Mix(from, tint, t))).OnBegin(() => from = picture.Tint);
    }

    /// <summary>Any number from one value to another.</summary>
    public static Tween Count(this Node owner, float from, float to, float seconds, Action<float> set) =>
        Play(new Tween(owner, seconds, t => set(from + (to - from) * t)));

    /// <summary>Whole numbers, halves rounded to even.</summary>
    public static Tween Count(this Node owner, int from, int to, float seconds, Action<int> set) =>
        Play(new Tween(owner, seconds, t => set((int)Math.Round(from + ((double)to - from) * t))));

    /// <summary>Swells and swings back to where it was.</summary>
    public static Tween Punch(this Node node, float strength, float seconds, int swings = 4, float elasticity = .8f)
    {
        Vector2 from = default;
        return Play(new Tween(node, seconds, t =>
        {
            float swing = MathF.Sin(t * swings * MathF.PI) * (1 - t) * strength;
            node.Scale = from * (1 + (swing < 0 ? swing * elasticity : swing));
        })).Eased(Ease.Linear).OnBegin(() => from = node.Scale);
    }

    /// <summary>
    /// An action later; it ignores the time scale and ends silently with its owner. 0 is the next frame's tween step at the earliest.
    /// </summary>
    public static Tween After(this Node? owner, float seconds, Action action, int id = 0) =>
        Play(new Tween(owner, seconds)).Then(action).WithId(id);

    /// <summary>An action again and again, the first time after one interval.</summary>
    public static Tween Every(this Node? owner, float seconds, Action action, int id = 0) =>
        owner.Sequence().Wait(seconds).Call(action).Repeated().WithId(id);

    public static Sequence Sequence(this Node? owner) => Play(new Sequence(owner));

    public static T Play<T>(T tween) where T : Tween => Stage.Current.Tweens.Add(tween);

    static Tween From(Node node, float seconds, Func<Vector2> get, Vector2 to, Action<Vector2> set)
    {
        Vector2 from = default;
        return Play(new Tween(node, seconds, t => set(from + (to - from) * t))).OnBegin(() => from = get());
    }

    static Tween From(Node node, float seconds, Func<float> get, float to, Action<float> set)
    {
        float from = 0;
        return Play(new Tween(node, seconds, t => set(from + (to - from) * t))).OnBegin(() => from = get());
    }
}
