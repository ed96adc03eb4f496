using Lobbyhop.Host.Input;

/// <summary>A silent button that acts on the press, not on the release.</summary>
public sealed class ButtonAnim() : PressAnimation(.8f, 1.03f, .98f)
{
    public Action? actionClick;

    public void SetAction(Action action) => actionClick = action;

    public override void Pressed(Pointer pointer)
    {
        base.Pressed(pointer);
        actionClick?.Invoke();
    }
}
