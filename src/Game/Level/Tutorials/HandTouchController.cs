namespace GamePlay;

/// <summary>A hand that shows a player who has tapped nothing for a while which desk has somebody waiting.</summary>
public sealed class HandTouchController : SingletonOnce<HandTouchController>
{
    const float Patience = 10;

    public Node handIcon = null!;

    Tween? tNoTouch;
    bool handInCheckIn;

    static CustomerManager? Guests => CustomerManager.Instance;
    static bool WaitsAtCheckIn => Guests?.GetFirstCusCheckIn("CheckIn") != null;
    static bool WaitsAtCheckOut => Guests?.GetFirstCusCheckOut("CheckOut") != null;

    protected override void OnEnable()
    {
        this.Listen(GamePlayManager.onGamePause, OnGamePause);
        this.Listen(GamePlayManager.onUnPause, OnUnPause);
    }

    protected override void OnDisable() => Reset();

    void OnGamePause()
    {
        tNoTouch?.Pause();
        handIcon.Active = false;
    }

    void OnUnPause() => tNoTouch?.Resume();

    /// <summary>Somebody waits at a desk: from now on it counts how long the player does nothing.</summary>
    public void CheckNoTouch()
    {
        if (tNoTouch != null || handIcon.Active || TutorialController.hasTut) return;
        tNoTouch = Node.After(Patience, OnNoTouch);
        if (GamePlayManager.Instance is { isPaused: true }) tNoTouch.Pause();
    }

    protected override void OnFrame(float seconds)
    {
        if (!Stage.Pointers.PressedNow) return;
        Reset();
        if (WaitsAtCheckIn || WaitsAtCheckOut) CheckNoTouch();
    }

    void OnNoTouch()
    {
        tNoTouch = null;
        handInCheckIn = WaitsAtCheckIn;
        if (!handInCheckIn && !WaitsAtCheckOut) return;
        if (GetWorldPos.Find(handInCheckIn ? "check_in_pos" : "check_out_pos") is not { } desk) return;
        handIcon.Active = true;
        handIcon.WorldPosition = desk.SeenAt;
    }

    /// <summary>Somebody has left a desk's queue.</summary>
    public void CheckHideTouch()
    {
        if (handIcon.Active && !(handInCheckIn ? WaitsAtCheckIn : WaitsAtCheckOut)) Reset();
    }

    public void Reset()
    {
        tNoTouch?.Kill();
        tNoTouch = null;
        handIcon.Active = false;
    }
}
