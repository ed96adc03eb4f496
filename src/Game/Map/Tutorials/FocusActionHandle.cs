using Lobbyhop.Host.Input;

/// <summary>Takes the taps on one ring of the spotlight: single, double or held.</summary>
public sealed class FocusActionHandle : Component, IPressHandler, IReleaseHandler
{
    const float SecondsBetweenTaps = .25f, SecondsToHold = .5f;

    public UIFocusType focusIndex;
    public bool isCheckDoubleTap, isCheckHold;

    Routine? pending;

    void IPressHandler.Pressed(Pointer pointer)
    {
        if (isCheckDoubleTap) TapTwice();
        else if (isCheckHold) pending = this.InvokeSafe(() => UIFocusHelper.Instance.Held(focusIndex), SecondsToHold);
        else Tap();
    }

    void IReleaseHandler.Released(Pointer pointer)
    {
        if (isCheckHold) pending?.End();
    }

    /// <summary>A first tap waits for a second one before it counts alone.</summary>
    void TapTwice()
    {
        if (pending is not { Running: true })
        {
            pending = this.InvokeSafe(Tap, SecondsBetweenTaps);
            return;
        }
        pending.End();
        UIFocusHelper.Instance.TappedTwice(focusIndex);
    }

    void Tap() => UIFocusHelper.Instance.Tapped(focusIndex);
}
