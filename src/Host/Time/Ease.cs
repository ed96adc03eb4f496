/*
 * Turns a tween's linear progress into eased progress. Tween.Show passes exact 0 and 1 through
 * without calling At, so rounding in a curve cannot spoil the end values.
 */
namespace Lobbyhop.Host;

/// <summary>The easing of a tween. The default is <see cref="Out"/>.</summary>
public enum Ease { Out, Linear, In, InOut, OutBack, InBack, InOutBack, OutBounce, OutCubic, InSine, InOutSine, Smooth }

public static class Easing
{
    /// <summary>
    /// The Back curves leave the range 0 to 1: OutBack at .5 gives about 1.09, so whatever a tween
    /// sets must bear that.
    /// </summary>
    const float Overshoot = 1.70158f;

    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.In => t * t,
        Ease.InOut => t < .5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.OutCubic => 1 - (1 - t) * (1 - t) * (1 - t),
        Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.OutBack => 1 + (t - 1) * (t - 1) * ((Overshoot + 1) * (t - 1) + Overshoot),
        Ease.InOutBack => InOutBack(t * 2, Overshoot * 1.525f),
        Ease.OutBounce => OutBounce(t),
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.Smooth => t * t * (3 - 2 * t),
        _ => t * (2 - t),
    };

    static float InOutBack(float t, float s) => t < 1
        ? t * t * ((s + 1) * t - s) / 2
        : ((t - 2) * (t - 2) * ((s + 1) * (t - 2) + s) + 2) / 2;

    /// <summary>
    /// Each arm first shifts t to the middle of its own parabola, and the second t is already the
    /// shifted one. For .5 that is about -.045, which gives .766.
    /// </summary>
    static float OutBounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + .75f,
        < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + .9375f,
        _ => 7.5625f * (t -= 2.625f / 2.75f) * t + .984375f,
    };
}
