using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A window that is part of a game's own screen and is shown again and again.</summary>
public abstract class MiniGamePanel : Component
{
    /// <summary>What bounces.</summary>
    public Node root = null!;
    public Image? shade;

    bool isOnTopBar;

    public bool IsShowing => Node.Active;
    protected MiniGameScreen Game => Node.GetAbove<MiniGameScreen>()!;
    protected virtual string? OpenSound => Game.Traits.OpenSound;

    public void Show()
    {
        if (IsShowing) return;
        Node.Active = true;
        Game.OnPanelChanged(this, isOpen: true);
        root.BounceIn(Node);
        shade?.Darken();
        Play(OpenSound);
        OnShow();
    }

    protected virtual void OnShow() { }

    protected void Hide()
    {
        HideTopBar();
        Node.Active = false;
        Game.OnPanelChanged(this, isOpen: false);
        Play(Game.Traits.CloseSound);
    }

    /// <summary>A button's action: hides the panel, then goes on.</summary>
    protected Action HideAnd(Action next) => () =>
    {
        Hide();
        next();
    };

    /// <summary>Shows the top bar until the panel hides.</summary>
    protected void ShowOnTopBar(Action<TopBarManager> layout)
    {
        isOnTopBar = true;
        layout(TopBarManager.Instance);
    }

    protected void HideTopBar()
    {
        if (isOnTopBar) TopBarManager.Instance.HideTopBar();
        isOnTopBar = false;
    }

    protected void WatchVideo(Button button, string placement, string clickEvent, Action watched) =>
        UIUtils.WatchVideo(button.Node, placement, WatchAdsPlace.normal, () =>
        {
            if (IsActive) watched();
        }, clickEvent);

    protected static void Play(string? sound)
    {
        if (sound != null) AudioManager.Instance.PlayAudio(sound);
    }
}
