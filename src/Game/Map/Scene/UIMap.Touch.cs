// Hints for taps that come too early, for players who do nothing, and for moments when nobody may tap.
public sealed partial class UIMap
{
    const float FirstBlock = 1.5f, DoubleTap = .5f, HintHeight = .62f;

    HintText? currentHintText;
    Node? hintOwner;
    double clickTime;
    Tween? tHidePrevent, tNoTouch;

    /// <summary>Keeps every touch from the screen below it.</summary>
    public Node preventTouch = null!;

    /// <summary>Points at the Play button.</summary>
    public Node idleHand = null!;

    /// <summary>Tells at a locked feature's button when it opens.</summary>
    public void ShowUnlockHint(Node button, UnlockData rule) => CreateHintText(button, "unlock_text", rule.GetTextParams());

    /// <summary>One bubble for all buttons. A second tap on the same button takes it away.</summary>
    public void CreateHintText(Node button, string msg, IReadOnlyDictionary<string, string>? msgParams)
    {
        if (button == hintOwner && currentHintText is { Alive: true })
        {
            HideHint();
            return;
        }
        if (button == hintOwner && Stage.Clock.RealSeconds - clickTime < DoubleTap) return;
        HideHint();
        hintOwner = button;
        currentHintText = HintText.Create(Node, button.WorldPosition + new Vector2(0, HintHeight), msg, msgParams);
    }

    void HideHint()
    {
        currentHintText?.Release();
        currentHintText = null;
        clickTime = Stage.Clock.RealSeconds;
    }

    void OnAnyPress(Vector2 at)
    {
        WaitForTouch();
        if (currentHintText is { Alive: true } && Stage.Clock.RealSeconds - clickTime > DoubleTap) HideHint();
    }

    /// <summary>After some time without a touch the hand shows where it goes on.</summary>
    void WaitForTouch()
    {
        idleHand.Active = false;
        tNoTouch?.Kill();
        tNoTouch = Node.Every(TableManager.Instance.tableGlobal.timeCheckTouchMap, () => idleHand.Active |= IsFree());
    }

    /// <summary>Nothing lies over the map.</summary>
    public static bool IsFree() =>
        PopupManager.Instance.IsNoActivePopup() && !TutorialMapManager.Instance.IsRunning && Stage.Current.Find<UIGameReward>() == null
        && !MiniGameController.Instance.IsPlaying();

    /// <summary>The player can tap, and nothing is about to open by itself.</summary>
    public bool IsAtRest => IsFree() && !preventTouch.Active;

    public void ShowPreventTouch()
    {
        tHidePrevent?.Kill();
        preventTouch.Active = true;
        TopBarManager.Instance.ShowTouchBlock();
    }

    public void HidePreventTouch()
    {
        preventTouch.Active = false;
        TopBarManager.Instance.HideTouchBlock();
    }

    void HidePreventTouch(float delay) => tHidePrevent = Node.After(delay, HidePreventTouch);
}
