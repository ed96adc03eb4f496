/*
 * Open activates the node, and OnEnable then darkens the backdrop and bounces the panel in; Close,
 * which both buttons call, only deactivates it, so the page can be opened again.
 */
using Lobbyhop.Host.Drawing;

/// <summary>A panel inside the settings that covers them while it is active.</summary>
public abstract class SettingPage : UIBase
{
    public Node root = null!;

    protected override void OnCreate()
    {
        btnClose!.AddListener(Close);
        btnOutSide!.AddListener(Close);
    }

    protected override void OnEnable()
    {
        // Ignores touches outside until the panel has arrived.
        btnOutSide!.Enabled = false;
        btnOutSide.Get<Image>()!.Darken();
        root.BounceIn(Node).Then(() => btnOutSide.Enabled = true);
    }

    public void Open() => Node.Active = true;

    protected void Close()
    {
        AudioManager.Instance.PlayButtonAudio();
        Node.Active = false;
    }
}
