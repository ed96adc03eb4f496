using Lobbyhop.Host.Drawing;

/// <summary>Opens popups by name and knows which are open. Each one is drawn over all that were shown before.</summary>
public sealed class PopupManager : SingletonPersistent<PopupManager>
{
    static readonly PerStage<int> sortingOrder = new(static () => 2);

    readonly Dictionary<string, UIPopup> uiPool = [];

    /// <summary>Where popups hang; it outlives the scenes.</summary>
    public Node uiCanvas { get; private set; } = null!;

    protected override void OnRegister()
    {
        uiCanvas = new Node("uiCanvas",
            Node)
        { SizeDelta = new(View.Width, View.Height), Scale = new(View.CanvasScale), Layer = Layer.UILayer };
    }

    /// <param name="onLoaded">Gets the popup in this call, after it was shown and before it counts as open.</param>
    /// <param name="hideCallBack">How the opener goes on when the popup is gone.</param>
    /// <param name="suffixName">Lets several popups of one name be open.</param>
    /// <param name="evtPopup">A popup of the server, opened under its own name.</param>
    public void OpenPopup(string popupName, Action<UIPopup>? onLoaded = null, object? args = null, Action? showCallBack = null,
        Action? hideCallBack = null, string suffixName = "", EventPopupData? evtPopup = null)
    {
        string layout = UIConstants.LayoutOf(popupName);
        if (evtPopup != null)
        {
            if (!DownloadedPacks.OpenEventPopup(evtPopup.asset_url)) return;
            (popupName, layout) = (evtPopup.bundle_name, "EventPopups/" + evtPopup.bundle_name);
        }
        if (!Stage.Layouts.Has(layout))
        {
            Log.Error("LoadPopup : " + popupName + " NULL");
            return;
        }
        InitPopup(popupName, Stage.Layouts.Make(layout), hideCallBack, showCallBack, args, onLoaded, suffixName);
    }

    /// <summary>Opens a popup and hands it to <paramref name="onLoaded"/> as the type it is.</summary>
    public void OpenPopup<T>(string popupName, Action<T> onLoaded, object? args = null, Action? showCallBack = null,
        Action? hideCallBack = null, string suffixName = "", EventPopupData? evtPopup = null) where T : UIPopup =>
        OpenPopup(popupName, popup => onLoaded((T)popup), args, showCallBack, hideCallBack, suffixName, evtPopup);

    public void InitPopup(string popupName, Node made, Action? hideCallBack, Action? showCallBack, object? args, Action<UIPopup>? onLoaded,
        string suffixName = "")
    {
        if (made.Get<UIPopup>() is not { } popup)
        {
            Log.Error($"{popupName} is no popup.");
            made.Destroy();
            return;
        }
        // The loading screen hides a scene that is being built, so it cannot wait.
        if (popup is not LoadingController) made.Add<DrawWhenReady>();
        made.Parent = uiCanvas;
        popup.Init(popupName, args, hideCallBack, showCallBack, suffixName);
        popup.OnShow();
        onLoaded?.Invoke(popup);
        if (popup.Alive) uiPool[popupName + suffixName] = popup;
    }

    /// <summary>At once, without callbacks. A popup that lost its name to a later one goes alone.</summary>
    public void ClosePopups(string key, UIPopup? uiPopup = null)
    {
        uiPool.TryGetValue(key, out var registered);
        if (uiPopup is { Alive: true } && uiPopup != registered)
        {
            uiPopup.Remove();
            return;
        }
        registered?.Remove();
        uiPool.Remove(key);
    }

    /// <summary>At once, without callbacks; also those that lost their name to a later one.</summary>
    public void CloseAllPopups() => CloseAllPopupsBut(null);

    /// <summary>Also what is no popup, such as reward boxes, and what was still to come. Only the top bar stays.</summary>
    public void ClearCanvas()
    {
        CloseAllPopups();
        Stage.Tweens.KillAll(Node);
        var bar = TopBarManager.Instance.topBarController?.Node;
        foreach (var left in uiCanvas.Children)
            if (left != bar) left.Destroy();
    }

    /// <param name="leaving">Already goes by itself, before the player's eyes.</param>
    public void CloseAllPopupsBut(UIPopup? leaving)
    {
        foreach (var shown in uiCanvas.Children)
            if (shown.Get<UIPopup>() is { } popup && popup != leaving) popup.Remove();
        uiPool.Clear();
    }

    static bool IsOpen(UIPopup popup) => popup is { Alive: true, Node.Active: true };

    public bool IsActivePopup(string popupName) => uiPool.TryGetValue(popupName, out var popup) && IsOpen(popup);
    public bool IsNoActivePopup() => !uiPool.Values.Any(IsOpen);
    public UIPopup? GetActivePopup(string popupName) => uiPool.GetValueOrDefault(popupName);

    /// <summary>The next drawing order, over all given before. It only grows.</summary>
    public static int GetSortingLayer(int delta) => sortingOrder.Value += delta;
}
