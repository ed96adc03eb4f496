/*
 * Compares the height of the button grid with that of its scroll view and sets scrolling, rail and
 * arrows to match. The check runs on enabling, on resizing and whenever the view reports movement.
 * The arrows and a map change move the view through one shared tween, along a position that is 1
 * at the top and 0 at the bottom.
 */
using Lobbyhop.Host.Interface;

/// <summary>A column of buttons that scrolls, with arrows, as soon as they no longer fit.</summary>
public sealed class AutoCheckScrollBtn : Component
{
    const float Step = .5f, NearTop = .85f, NearBottom = .25f;

    Tween? motion;
    public ScrollView scrollBtn = null!;
    public Node gridBtn = null!;
    public Button btnUp = null!, btnDown = null!;

    /// <summary>Shown behind the column while it scrolls.</summary>
    public Node? rail;

    protected override void OnCreate()
    {
        scrollBtn.Moved += CheckScroll;
        btnUp.AddListener(ScrollToTop);
        btnDown.AddListener(ScrollToBottom);
    }

    protected override void OnEnable()
    {
        this.Listen<OnMapChangeEvent>(UpdateMapChangeEvent);
        CheckScroll();
    }

    protected override void OnResize() => CheckScroll();

    /// <summary>Whether it scrolls, and which arrows show the way.</summary>
    public void CheckScroll()
    {
        bool scrolls = gridBtn.Height > scrollBtn.Node.Height;
        scrollBtn.Vertical = scrolls;
        rail?.Active = scrolls;
        // In a column too tall for the view, position .5 shows both arrows, 1 only the lower one
        // and .1 only the upper one.
        btnUp.Node.Active = scrolls && scrollBtn.VerticalPosition <= NearTop;
        btnDown.Node.Active = scrolls && scrollBtn.VerticalPosition >= NearBottom;
    }

    public void ScrollToTop() => MoveTo(scrollBtn.VerticalPosition + Step, .15f);
    public void ScrollToBottom() => MoveTo(scrollBtn.VerticalPosition - Step, .15f);
    public void ResetScrollToTop() => MoveTo(1, .1f);
    public void ResetScrollToBottom() => MoveTo(0, .1f);

    void UpdateMapChangeEvent(OnMapChangeEvent e) => ResetScrollToTop();

    void MoveTo(float position, float seconds)
    {
        // Two tweens would write the same position, so the old one ends first. The clamp turns a
        // step down from .3, which would give -.2, into 0.
        motion?.Kill();
        motion = Node.Count(scrollBtn.VerticalPosition, Math.Clamp(position, 0, 1), seconds, p => scrollBtn.VerticalPosition = p);
    }
}
