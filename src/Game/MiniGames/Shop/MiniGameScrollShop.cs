/*
 * Scrolls the shop by half its range per tap and hides an arrow near the end it points to.
 * ShowArrows runs once at creation and then on each Moved, so the arrows follow the scroll
 * position however it changes.
 */
using Lobbyhop.Host.Interface;

/// <summary>The arrows at both ends of the ruby shop.</summary>
public sealed class MiniGameScrollShop : Component
{
    const float Step = .5f, StepSeconds = .15f, BackFrom = .25f, NextUntil = .85f;

    public Button btnBack = null!, btnNext = null!;
    public ScrollView scroll = null!;

    protected override void OnCreate()
    {
        btnBack.AddListener(() => ScrollBy(-Step));
        btnNext.AddListener(() => ScrollBy(Step));
        scroll.Moved += ShowArrows;
        ShowArrows();
    }

    void ScrollBy(float step)
    {
        float from = scroll.HorizontalPosition;
        // Clamped to the range: a step from .7 ends at 1, not 1.2.
        Node.Count(from, Math.Clamp(from + step, 0, 1), StepSeconds, position => scroll.HorizontalPosition = position);
    }

    void ShowArrows()
    {
        btnBack.Node.Active = scroll.HorizontalPosition >= BackFrom;
        btnNext.Node.Active = scroll.HorizontalPosition <= NextUntil;
    }
}
