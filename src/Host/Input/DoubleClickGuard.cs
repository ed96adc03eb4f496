using System.Numerics;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Input;

/// <summary>
/// Keeps the second half of a double click from a control that has taken the place of the one that the first half reached, such as
/// the Buy button of a popup that has just opened.
/// </summary>
sealed class DoubleClickGuard
{
    /// <summary>The longest wait from a release to the next press, and the most view units between the two presses.</summary>
    const float Seconds = .45f, Distance = 24;

    Pointer? first;
    float secondsLeft;

    /// <summary>Takes the capped seconds of a frame: the slow frame that loads the next screen must not use up the wait.</summary>
    public void Step(float seconds)
    {
        secondsLeft -= seconds;
        if (secondsLeft <= 0) first = null;
    }

    /// <summary>A drag starts no wait. Nor does a press that reached no control, so a player who keeps on clicking gets through.</summary>
    public void Released(Pointer pointer)
    {
        if (pointer.Dragging || pointer.ControlNode == null) return;
        first = pointer;
        secondsLeft = Seconds;
    }

    /// <param name="screen">As collected for this press.</param>
    public bool Rejects(Vector2 at, Drawable? target, DrawList screen)
    {
        if (first == null || Vector2.Distance(at, first.PressedAt) > Distance) return false;
        if (Pointers.ControlOf(target) is not { } control || control == first.ControlNode) return false;
        // The pieces of a game, which act on the press, come and go while it is played, and every quick tap on them is meant.
        if (!IsButton(control) && !IsButton(first.ControlNode!)) return false;
        // While the first control is still in its place, the mouse has moved on to a neighbour.
        return Pointers.ControlOf(screen.HitAt(first.PressedAt)) != first.ControlNode;
    }

    static bool IsButton(Node control) => control.Get<IClickHandler>() != null;
}
