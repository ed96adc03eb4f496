using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>
/// A window over the scene. Opened by name through <see cref="PopupManager"/>, it bounces in over everything shown
/// before, closes by its own buttons and then lets its opener go on.
/// </summary>
public abstract class UIPopup : UIBase
{
    const float HiddenStep = .1f;

    public Action? hideCallBack;
    public Action? showCallBack;

    /// <summary>What bounces.</summary>
    public Node? root;

    /// <summary>What darkens the scene, if a tap on it does not close the popup.</summary>
    public Image? shade;
    public object? args;
    public string suffixName = "";
    public string popupName = "";

    bool isOnTopBar;
    Tween? appearing;

    /// <summary>Hiding has begun: from now on no button in it takes a tap.</summary>
    public bool IsClosing { get; private set; }

    public bool IsAppearing => appearing is { Alive: true };

    string Key => popupName + suffixName;
    protected Image? Shade => shade ?? btnOutSide?.Get<Image>();
    protected virtual string CloseSound => AudioConstant.Close_Popup;

    protected override void OnStart()
    {
        InitEvents();
        SetupButtonsEvent();
    }

    /// <summary>Where popups listen to events.</summary>
    protected virtual void InitEvents() { }

    protected virtual void SetupButtonsEvent()
    {
        btnOutSide?.AddListener(ClickOutSide);
        btnClose?.AddListener(ClickClose);
        // Closing has its own sound.
        btnClose?.Silent = true;
    }

    void ClickOutSide() => OnClickBtnOutSide();
    void ClickClose() => OnClickBtnClose();

    /// <summary>Draws itself over all others and appears.</summary>
    public virtual void OnShow()
    {
        IsClosing = false;
        Node.Active = true;
        (Node.Layer, Node.Order) = (Layer.UILayer, PopupManager.GetSortingLayer(1));
        OnShowAnimation();
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Popup);
    }

    /// <summary>Lays what the popup wants to see on the top bar, until it closes.</summary>
    protected void ShowOnTopBar(Action<TopBarManager> layout)
    {
        isOnTopBar = true;
        layout(TopBarManager.Instance);
    }

    void LeaveTopBar()
    {
        if (isOnTopBar) TopBarManager.Instance.UpdateTopBarConfig();
        isOnTopBar = false;
    }

    /// <summary>Gone at once, and its counters with it.</summary>
    internal void Remove()
    {
        LeaveTopBar();
        Node.Destroy();
    }

    public void Init(string popupName, object? args, Action? hideCallBack, Action? showCallBack, string suffixName) =>
        (this.popupName, this.args, this.hideCallBack, this.showCallBack, this.suffixName) =
            (popupName, args, hideCallBack, showCallBack, suffixName);

    public virtual void OnClickBtnOutSide() => OnHideAnimation();
    public virtual void OnClickBtnClose() => OnHideAnimation();

    protected virtual void OnShowAnimation()
    {
        if (root == null)
        {
            SetShowCallBack();
            return;
        }
        LockButtons();
        appearing = root.BounceIn(Node).Then(() =>
        {
            UnLockButtons();
            SetShowCallBack();
        });
        Shade?.Darken();
    }

    /// <summary>For an offer that has become useless under the open popup.</summary>
    /// <returns>What it was given.</returns>
    protected bool CloseIf(bool useless)
    {
        if (useless) OnHideAnimation();
        return useless;
    }

    /// <summary>Closes the popup. Once begun it cannot be begun again.</summary>
    public virtual void OnHideAnimation()
    {
        if (IsClosing) return;
        IsClosing = true;
        appearing?.Kill();
        foreach (var button in Node.GetAllBelow<Button>()) button.Enabled = false;
        foreach (var button in Node.GetAllBelow<ButtonAnim>()) button.Enabled = false;
        LeaveTopBar();
        AudioManager.Instance.PlayAudio(CloseSound);
        AnimateHiding(SetHideCallBack);
    }

    protected virtual void AnimateHiding(Action onHidden)
    {
        if (root == null)
        {
            onHidden();
            return;
        }
        Node.Sequence().Append(root.ScaleTo(1.05f, HiddenStep)).Call(() => root.FadeTo(0, HiddenStep))
            .Append(root.ScaleTo(.9f, HiddenStep)).Then(onHidden);
        if (Shade is { } dark) dark.TintTo(dark.Tint.WithAlpha(0), .15f);
    }

    /// <summary>The end of closing: gone, then the opener goes on.</summary>
    protected virtual void SetHideCallBack()
    {
        PopupManager.Instance.ClosePopups(Key, this);
        var next = hideCallBack;
        hideCallBack = null;
        next?.Invoke();
        UIMap.Instance?.RefreshButtonOnMap();
    }

    protected virtual void SetShowCallBack() => showCallBack?.Invoke();
    public void SetOnHideCallBack(Action? callBack) => hideCallBack = callBack;

    /// <summary>Gone at once, and nobody goes on.</summary>
    public void Release() => PopupManager.Instance.ClosePopups(Key, this);

    public void LockButtons() => SetButtons(false);
    public void UnLockButtons() => SetButtons(true);

    void SetButtons(bool enabled)
    {
        if (btnOutSide != null) btnOutSide.Enabled = enabled;
        if (btnClose != null) btnClose.Enabled = enabled;
    }
}
