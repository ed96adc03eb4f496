namespace Decorate;

/// <summary>Slides out of the screen and back to where its layout put it. It is hidden while it is out.</summary>
public sealed class SlidingPanel : Component
{
    const float Seconds = .5f;

    Vector2 home;
    Tween? sliding;

    /// <summary>From its place to where it is out of sight.</summary>
    public Vector2 away;

    protected override void OnCreate()
    {
        home = Node.At;
        if (!Node.Active) Node.At += away;
    }

    public void SlideIn()
    {
        sliding?.Kill();
        Node.Active = true;
        sliding = Node.MoveAtTo(home, Seconds).Eased(Ease.OutBack);
    }

    public void SlideOut()
    {
        sliding?.Kill();
        sliding = Node.MoveAtTo(home + away, Seconds).Eased(Ease.InBack).Then(() => Node.Active = false);
    }
}
