/// <summary>A bubble of a screen that is shown again and again, each time somewhere else.</summary>
public abstract class UIBubble : Component
{
    Tween? tween;
    Action? onAutoHideCallBack;

    protected void Appear()
    {
        tween?.Kill();
        Node.Active = true;
    }

    /// <param name="onHideCallBack">Called whenever it hides, until there is another one.</param>
    public void SetAutoHide(float time = 2, Action? onHideCallBack = null)
    {
        tween?.Kill();
        tween = Node.After(time, Hide);
        onAutoHideCallBack = onHideCallBack;
    }

    public void Hide()
    {
        tween?.Kill();
        Node.Active = false;
        onAutoHideCallBack?.Invoke();
    }

    public void SetPos(Vector2 pos) => Node.WorldPosition = pos;
}
