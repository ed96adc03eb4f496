using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

namespace GamePlay;

/// <summary>Where a thing of the hotel is tapped. Taps count only while the level is being played.</summary>
public sealed class TouchArea : TouchBox, IPressHandler
{
    /// <summary>What the tap does; the thing itself joins here.</summary>
    public event Action? actionMouseDown;

    void IPressHandler.Pressed(Pointer pointer) => Press();

    public void Press()
    {
        if (GamePlayManager.hasGameResult || GamePlayManager.finishCountTime || GamePlayManager.isPreventTouch) return;
        if (!PopupManager.Instance.IsNoActivePopup() || TutorialController.hasTut) return;
        actionMouseDown?.Invoke();
    }
}
