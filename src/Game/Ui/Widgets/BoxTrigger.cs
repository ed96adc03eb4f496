using Lobbyhop.Host.Drawing;

/// <summary>A box that is closed, and then shows what was in it.</summary>
public sealed class BoxTrigger : Component
{
    public Image imgBox = null!;
    public string sprBoxClose = "gift_closed", sprBoxEmpty = "gift_open";
    public Node? confetti, reward;

    public void SetUpBox() => Show(open: false);
    public void OnOpenBox() => Show(open: true);

    void Show(bool open)
    {
        imgBox.Picture = open ? sprBoxEmpty : sprBoxClose;
        if (confetti != null) confetti.Active = open;
        if (reward != null) reward.Active = open;
    }
}
