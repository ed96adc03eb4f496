using System.Numerics;

namespace Lobbyhop.Host.Interface;

/// <summary>The inertia of dragged content: it slows down, springs back from beyond its ends, or moves to a target.</summary>
/// <param name="slowing">The part of the speed that is left after a second.</param>
/// <param name="still">The speed below which the content is at rest.</param>
public sealed class Glide(float slowing, float still)
{
    /// <summary>The part of the speed that is left after a second beyond an end.</summary>
    const float Braking = 1e-9f;

    /// <summary>The spring's strength, and the distance below which the content is at rest.</summary>
    const float Pull = 12, Near = .4f;

    Vector2 velocity;

    /// <summary>The target offset, if any.</summary>
    public Vector2? Goal { get; private set; }
    public float Speed => velocity.Length();
    public bool AtRest => Goal == null && velocity == Vector2.Zero;

    public void Stop() => (velocity, Goal) = (Vector2.Zero, null);
    public void To(Vector2 goal) => (velocity, Goal) = (Vector2.Zero, goal);
    public void Shift(Vector2 by) => Goal += by;

    /// <summary>Takes on the speed of the finger that drags it.</summary>
    /// <param name="seconds">Real ones: a finger does not wait for a slow game.</param>
    public void Follow(Vector2 moved, double seconds)
    {
        Goal = null;
        if (seconds > 0) velocity = Vector2.Lerp(velocity, moved / (float)seconds, (float)Math.Min(1, seconds * 20));
    }

    /// <summary>The finger lets go. Most of a quick flick, or all of it, may lie in the last frame of a slow computer.</summary>
    /// <param name="moved">In the frame that is not over yet.</param>
    public void LetGo(Vector2 moved, double seconds)
    {
        if (moved.Length() > Speed * seconds) Follow(moved, seconds);
    }

    /// <summary>Where it would come to rest without ends.</summary>
    public Vector2 EndFrom(Vector2 offset) => Goal ?? offset - velocity / MathF.Log(slowing);

    /// <param name="inside">The nearest place within the ends.</param>
    public Vector2 Step(Vector2 offset, Vector2 inside, float seconds)
    {
        if (Goal is { } goal)
        {
            offset = Towards(offset, goal, seconds);
            if (offset == goal) Goal = null;
            return offset;
        }
        bool beyond = offset != inside;
        offset += velocity * seconds;
        velocity *= MathF.Pow(beyond ? Braking : slowing, seconds);
        if (velocity.Length() < still) velocity = Vector2.Zero;
        return beyond ? Towards(offset, inside, seconds) : offset;
    }

    static Vector2 Towards(Vector2 from, Vector2 to, float seconds)
    {
        var next = Vector2.Lerp(from, to, 1 - MathF.Exp(-Pull * seconds));
        return Vector2.Distance(next, to) < Near ? to : next;
    }

    /// <summary>The rubber-band distance beyond an end: it grows ever more slowly and stays below one view.</summary>
    public static Vector2 Give(Vector2 pulled, Vector2 view) => new(Give(pulled.X, view.X), Give(pulled.Y, view.Y));

    static float Give(float pulled, float view) =>
        view == 0 ? 0 : MathF.Sign(pulled) * view * (1 - 1 / (MathF.Abs(pulled) * .55f / view + 1));
}
