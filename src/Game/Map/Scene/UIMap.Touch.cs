using Lobbyhop.Host.Interface;

// Hints for taps that come too early, for players who do nothing, and for moments when nobody may tap.
public sealed partial class UIMap
{
    public enum BtnClickName { None, Deco, Fashion, BackPack, WatchAds, Quest }

    const float FirstBlock = 1.5f, DoubleTap = .5f, HintHeight = .62f;

    HintText? currentHintText;
    BtnClickName btnClickName;
    double clickTime;
    Tween? tHidePrevent, tNoTouch;

    /// <summary>Keeps every touch from the screen below it.</summary>
    public Node preventTouch = null!;

    /// <summary>Points at the Play button.</summary>
    public Node idleHand = null!;

    /// <summary>One bubble for all buttons. A second tap on the same button takes it away.</summary>
    void ShowUnlockHint(Button button, UnlockData rule, BtnClickName owner) => CreateHintText(Node, button.Node.WorldPosition + new Vector2(0, HintHeight), "unlock_text",
        new Dictionary<string, string> { ["LEVEL"] = $"{rule.level - 1}", ["HOTEL_NAME"] = HotelUtils.GetHotelNameI18n(rule.hotel) }, owner);

    public void CreateHintText(Node parent, Vector2 worldPos, string msg, IReadOnlyDictionary<string, string>? msgParams, BtnClickName owner)
    {
        bool shown = currentHintText is { Alive: true };
        if (owner == btnClickName && shown)
        {
            HideHint();
            return;
        }
        if (owner == btnClickName && Stage.Clock.RealSeconds - clickTime < DoubleTap) return;
        HideHint();
        (btnClickName, clickTime) = (owner, Stage.Clock.RealSeconds);
        currentHintText = HintText.Create(parent, worldPos, msg, msgParams);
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
        tNoTouch = Node.Every(Rules.timeCheckTouchMap, () => idleHand.Active |= IsFree());
    }

    /// <summary>Nothing lies over the map.</summary>
    public static bool IsFree() => PopupManager.Instance.IsNoActivePopup() && !TutorialMapManager.Instance.IsRunning && Stage.Current.Find<UIGameReward>() == null;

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
