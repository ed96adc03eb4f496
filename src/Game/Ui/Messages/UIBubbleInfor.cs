using Lobbyhop.Host.Drawing;

/// <summary>A bubble of a screen that is shown again and again.</summary>
public sealed class UIBubbleInfor : Component
{
    public Label txtContent = null!;
    public Action? onAutoHideCallBack;
    Tween? tween;

    /// <param name="key">A term.</param>
    public void SetTextI18N(string key, IReadOnlyDictionary<string, string>? msg_params = null)
    {
        Appear();
        txtContent.SetTextI18n(key, msg_params);
    }

    /// <summary>A text that is translated already.</summary>
    public void SetText(string text)
    {
        Appear();
        txtContent.Text = text;
    }

    void Appear()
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
