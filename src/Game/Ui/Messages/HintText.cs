using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;

/// <summary>A bubble beside something that is still locked. A touch takes it away. Screens keep one and move it.</summary>
public sealed class HintText : Component, IPressHandler
{
    const float Seconds = 3, TailOverlap = 4;

    public Node bubble = null!, tail = null!;
    public Label txtMsg = null!;
    Tween? hideTween;

    /// <param name="worldPos">What it points to.</param>
    /// <param name="msg">A term.</param>
    public static HintText Create(Node parent, Vector2 worldPos, string msg, IReadOnlyDictionary<string, string>? msgParams = null)
    {
        var hint = Stage.Current.Layouts.Make("Common/UIHintText", parent).Get<HintText>()!;
        hint.Node.Order = PopupManager.GetSortingLayer(1);
        hint.SetPos(worldPos);
        hint.SetText(msg, msgParams);
        return hint;
    }

    /// <summary>A text that is no term is shown as it is.</summary>
    public void SetText(string msg, IReadOnlyDictionary<string, string>? msgParams = null)
    {
        txtMsg.Text = I18nExtension.GetTextI18n(msg, msgParams);
        float aboveTail = tail.Height - TailOverlap;
        bubble.At = new(0, aboveTail);
        bubble.KeepInView();
        // Pushed down from the top edge, the bubble covers the tail's place, and the tail would lie on the text.
        tail.Active = bubble.At.Y > aboveTail - TailOverlap;
    }

    /// <summary>Moved, it stays until it is told anew to hide.</summary>
    public void SetPos(Vector2 worldPos)
    {
        hideTween?.Kill();
        Node.WorldPosition = worldPos;
    }

    public void AutoHide(Action? onHideCallBack = null)
    {
        hideTween?.Kill();
        hideTween = Node.After(Seconds, () =>
        {
            Node.Active = false;
            onHideCallBack?.Invoke();
        });
    }

    public void Release() => Node.Destroy();

    void IPressHandler.Pressed(Pointer pointer) => Release();
}
