/// <summary>A bubble that a screen keeps and reuses. It can hide by itself.</summary>
public abstract class UIBubble : Component
{
    Tween? tween;
    Action? onAutoHideCallBack;

    protected void Appear()
    {
        tween?.Kill();
        Node.Active = true;
    }

    /// <param name="onHideCallBack">Called on every hide until another callback replaces it.</param>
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
