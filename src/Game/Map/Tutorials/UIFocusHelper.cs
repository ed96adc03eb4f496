using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;

/// <summary>
/// The spotlight of all tutorials: darkness with holes, rings around them and a hand. No touch passes through: the
/// tutorial does itself what a tap on a hole stands for.
/// </summary>
public sealed class UIFocusHelper : SingletonPersistent<UIFocusHelper>
{
    const float LargestExtent = 500, RingSize = 2.2f, RingSeconds = .35f, DarkSeconds = .8f, HandScale = .7f;

    /// <summary>How far the picture's ring lies inside its node, as a part of the smaller extent.</summary>
    const float RingInset = .176f;

    /// <summary>Everything that is seen.</summary>
    public Node rootNode = null!;
    public HoleCover coverImage = null!;
    public Button btnBackground = null!;

    /// <summary>The rings, in the order of <see cref="UIFocusType"/>.</summary>
    public List<Image> imgFocus = [];
    public Node handImg = null!;
    public Person skeletonHand = null!;

    /// <summary>From the middle of a hole to the fingertip.</summary>
    public float handPosDeltaX = 70, handPosDeltaY = 80;

    readonly FocusModel?[] boxes = new FocusModel?[6];
    readonly Tween?[] pendingDraws = new Tween?[6];
    float defaultAlpha;
    Tween? blurTween;

    /// <summary>Counts the sets of boxes, to tell when a callback has brought new ones.</summary>
    int changes;
    long lastFrameShown = -1;

    protected override void OnRegister()
    {
        defaultAlpha = coverImage.Tint.A;
        btnBackground.AddListener(TappedOutside);
        ResetView();
    }

    /// <summary>This box instead of all others.</summary>
    public void SetFocusOne(FocusModel box)
    {
        Array.Clear(boxes);
        AddOneFocus(box);
    }

    /// <summary>One more; a box of the same type goes.</summary>
    public void AddOneFocus(FocusModel box)
    {
        boxes[(int)box.type] = box;
        ResetView();
        rootNode.Active = true;
        ShowBlur();
        foreach (var shown in boxes)
            if (shown != null) DrawLater(shown);
    }

    /// <summary>Moves a box that is there; its callbacks stay.</summary>
    public void ChangeOldFocusPositionSize(FocusModel place)
    {
        if (boxes[(int)place.type] is not { } box) return;
        (box.center, box.size, box.isShowImage, box.playCircleAnim) = (place.center, place.size, place.isShowImage, place.playCircleAnim);
        (box.handIndex, box.handDirection) = (place.handIndex, place.handDirection);
        box.ChangedOldPosAndSize = true;
        DrawHole(box);
        if (box.handIndex > 0) ShowHand(box);
    }

    /// <summary>Fades the darkness in. From one step straight into the next it stays.</summary>
    public void ShowBlur()
    {
        blurTween?.Kill();
        if (lastFrameShown != Stage.Clock.FrameCount) HideBlur();
        blurTween = coverImage.TintTo(coverImage.Tint.WithAlpha(defaultAlpha), DarkSeconds);
    }

    public void HideBlur()
    {
        blurTween?.Kill();
        coverImage.SetColorAlpha(0);
    }

    public void HideForcus()
    {
        Array.Clear(boxes);
        ResetView();
    }

    public bool IsActiveFocus() => rootNode.ActiveInTree;

    /// <summary>Hides everything and closes all holes.</summary>
    public void ResetView()
    {
        changes++;
        if (rootNode.Active) lastFrameShown = Stage.Clock.FrameCount;
        rootNode.Active = handImg.Active = false;
        foreach (var ring in imgFocus) ring.Node.Active = false;
        foreach (var pending in pendingDraws) pending?.Kill();
        coverImage.Clear();
    }

    /// <summary>Waits as popups move, so that what it points at has arrived.</summary>
    void DrawLater(FocusModel box)
    {
        box.IsOpen = box.ChangedOldPosAndSize = false;
        if (box.delayCircleTime > 0) pendingDraws[(int)box.type] = Node.After(box.delayCircleTime, () => Draw(box));
        else Draw(box);
    }

    void Draw(FocusModel box)
    {
        box.IsOpen = true;
        if (box.ChangedOldPosAndSize) return;
        DrawHole(box);
        if (box.handIndex > 0) ShowHand(box);
    }

    void DrawHole(FocusModel box)
    {
        bool round = box.type < UIFocusType.Rect1;
        var extent = new Vector2(Capped(box.size.X, round ? "dimX" : "size.x"), Capped(box.size.Y, round ? "dimY" : "size.y"));
        var middle = coverImage.Node.ToLocal(box.center);
        var hole = extent * RingSize / 2 - new Vector2(Math.Min(extent.X, extent.Y) * RingInset);
        if (round) coverImage.SetRound((int)box.type, middle, hole);
        else coverImage.SetRectangle((int)box.type - 3, middle, hole);
        DrawRing(box, middle, extent * RingSize);
    }

    static float Capped(float extent, string name)
    {
        if (extent <= LargestExtent) return extent;
        Log.Info($"Set size {name} >{LargestExtent} : {extent}");
        return LargestExtent;
    }

    void DrawRing(FocusModel box, Vector2 middle, Vector2 size)
    {
        var ring = imgFocus[(int)box.type];
        ring.Node.Active = box.isShowImage;
        (ring.Node.Position, ring.Node.Size, ring.Fill) = (middle, size, 1);
        var taps = ring.Get<FocusActionHandle>()!;
        (taps.isCheckDoubleTap, taps.isCheckHold) = (box.isCheckDoubleTap, box.isCheckHold);
        if (box.playCircleAnim) ring.Node.Count(0f, 1f, RingSeconds, fill => ring.Fill = fill);
    }

    void ShowHand(FocusModel box)
    {
        handImg.Active = true;
        handImg.Position = coverImage.Node.ToLocal(box.center);
        bool left = box.handDirection is UIFocusHandDirection.BOTTOM_LEFT or UIFocusHandDirection.TOP_LEFT;
        bool top = box.handDirection is UIFocusHandDirection.TOP_LEFT or UIFocusHandDirection.TOP_RIGHT;
        var side = new Vector2(left ? -1 : 1, top ? -1 : 1);
        skeletonHand.Node.Scale = side * HandScale;
        skeletonHand.Node.Position = side * new Vector2(handPosDeltaX, -handPosDeltaY);
        skeletonHand.Play("animation");
    }

    internal void Tapped(UIFocusType type)
    {
        if (!TutorialManager.Instance.IsBubbleAnim()) OpenBox(type)?.OnClickFocusCallback?.Invoke();
    }

    internal void TappedTwice(UIFocusType type) => OpenBox(type)?.OnDoubleClickFocusCallback?.Invoke();
    internal void Held(UIFocusType type) => OpenBox(type)?.OnHoldFinishCallback?.Invoke();

    FocusModel? OpenBox(UIFocusType type) => boxes[(int)type] is { IsOpen: true } box ? box : null;

    /// <summary>One tap is one step: as soon as a callback has brought other boxes, the rest does not hear of it.</summary>
    void TappedOutside()
    {
        if (TutorialManager.Instance.IsBubbleAnim()) return;
        int before = changes;
        foreach (var box in boxes.ToArray())
        {
            if (changes != before) return;
            if (box is { IsOpen: true }) box.OnClickBackgroundCallback?.Invoke();
        }
    }
}
