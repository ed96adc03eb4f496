using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

namespace GamePlay;

/// <summary>Where a thing of the hotel is tapped. Taps count only while the level is being played.</summary>
public sealed class TouchArea : TouchBox, IPressHandler
{
    /// <summary>How far a thing swells under the finger, in world units.</summary>
    const float Swelling = .12f;

    Tween? answer;

    /// <summary>What the tap does; the thing itself joins here.</summary>
    public event Action? actionMouseDown;

    void IPressHandler.Pressed(Pointer pointer) => Press();

    public void Press()
    {
        if (!GamePlayManager.StillCounts || GamePlayManager.isPreventTouch) return;
        if (!PopupManager.Instance.IsNoActivePopup() || TutorialController.hasTut) return;
        actionMouseDown?.Invoke();
    }

    /// <summary>The thing has accepted a tap: it swells. A dropped tap leaves no trace.</summary>
    public void Answer()
    {
        if (answer is { Alive: true } || Node.GetAbove<InteractItemBase>()?.Node is not { } thing) return;
        answer = thing.Punch(Swelling / Node.Width, .25f, swings: 2);
    }
}
