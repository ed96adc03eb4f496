/*
 * Moves the list of outfits by half its range at a press and keeps the arrows in step with its
 * position, however it was moved.
 */
using Lobbyhop.Host.Interface;

namespace Fashion;

/// <summary>The arrows beside the list of outfits. Each shows while there is more on its side.</summary>
public sealed class FashionScrollButton : Component
{
    const float NearLeft = .15f, NearRight = .85f, Step = .5f, Seconds = .15f;

    Tween? motion;

    public ScrollView scrollRect = null!;
    public Button btnLeft = null!, btnRight = null!;

    protected override void OnStart()
    {
        scrollRect.Moved += ShowArrows;
        btnLeft.AddListener(() => MoveBy(-Step));
        btnRight.AddListener(() => MoveBy(Step));
        ShowArrows();
    }

    /// <summary>
    /// At position 0 only the right arrow shows, from .15 to .85 both do, and at 1 only the left.
    /// </summary>
    void ShowArrows()
    {
        btnLeft.Node.Active = scrollRect.HorizontalPosition >= NearLeft;
        btnRight.Node.Active = scrollRect.HorizontalPosition <= NearRight;
    }

    void MoveBy(float step)
    {
        float from = scrollRect.HorizontalPosition;
        // Stops a motion still running, so that two do not set the position at once. The new one
        // starts where the list stands: a right press at .2 aims for .7, and one at .8 is held at
        // 1.
        motion?.Kill();
        motion = Node.Count(from, Math.Clamp(from + step, 0, 1), Seconds, position => scrollRect.HorizontalPosition = position);
    }
}
