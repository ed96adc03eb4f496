using Lobbyhop.Host.Input;

/// <summary>A thing that acts as soon as the finger comes down, and swings when it is lifted.</summary>
public sealed class ButtonAnim : Component, IPressHandler, IReleaseHandler
{
    Tween? down, up;

    /// <summary>What is scaled, if not the node itself.</summary>
    public Node? objectScale;
    public Action? actionClick;

    /// <summary>How small it gets, and how far it swings over and under its size. Large things need less.</summary>
    public float pressed = .8f, over = 1.03f, under = .98f;

    protected override void OnEnable() => objectScale ??= Node;

    public void SetAction(Action action) => actionClick = action;

    void IPressHandler.Pressed(Pointer pointer)
    {
        down?.Kill();
        down = objectScale!.ScaleTo(pressed, .15f);
        actionClick?.Invoke();
    }

    void IReleaseHandler.Released(Pointer pointer)
    {
        down?.Kill();
        up?.Kill();
        up = objectScale!.Sequence().Append(objectScale!.ScaleTo(over, .1f)).Append(objectScale!.ScaleTo(under, .1f)).Append(objectScale!.ScaleTo(1, .1f));
    }
}
