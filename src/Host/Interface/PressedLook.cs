/*
 * Tweens a node's scale down in Press and back in Release, which acts only after a Press that took
 * effect.
 */
using System.Numerics;

namespace Lobbyhop.Host.Interface;

/// <summary>Shrinks a node while it is pressed and lets it spring back.</summary>
sealed class PressedLook
{
    const float PressSeconds = .06f, ReleaseSeconds = .15f, Overshoot = 1.04f;

    Vector2 rest;
    Tween? motion;
    bool held;

    public float Scale { get; set; } = .94f;

    public void Press(Node node)
    {
        if (node.AnchorMin != node.AnchorMax || Scale == 1) return;
        // While a tween runs the scale is somewhere in between, and taking it as rest would leave
        // the node at that size.
        if (motion is not { Alive: true }) rest = node.Scale;
        held = true;
        motion?.Kill();
        motion = node.ScaleTo(rest * Scale, PressSeconds);
    }

    public void Release(Node node)
    {
        if (!held) return;
        held = false;
        motion?.Kill();
        // From a rest of 1: up to 1.04 in .09 s, then to 1 in .06 s.
        motion = node.Sequence()
            .Append(node.ScaleTo(rest * Overshoot, ReleaseSeconds * .6f))
            .Append(node.ScaleTo(rest, ReleaseSeconds * .4f));
    }
}
