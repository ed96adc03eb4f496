using EventTulip;

/// <summary>What the map shows by itself of the tulip event.</summary>
public static class TulipSteps
{
    /// <summary>The event after one of its levels, or its introduction.</summary>
    public static Action CanAutoPopEventTulip(Action? next) => () =>
    {
        var popups = PopupManager.Instance;
        if (APIManager.playTulip && APIManager.UnlockFeature())
        {
            APIManager.playTulip = false;
            popups.OpenPopup(UIConstants.UIEventTulip, hideCallBack: next);
        }
        else if (APIManager.GetTimeRemainEvent() > 0 && APIManager.UnlockFeature() && !APIManager.HasShowFirstTime())
        {
            APIManager.SetKeyShowFirstTime();
            popups.OpenPopup<UIEventTulip>(UIConstants.UIEventTulip, static popup => popup.OnClickBtnInfor(), hideCallBack: next);
        }
        else next?.Invoke();
    };
}
