using EventHalloween;

/// <summary>What the map shows by itself of the candy event.</summary>
public static class HalloweenSteps
{
    /// <summary>The introduction.</summary>
    public static Action CanAutoShowHalloweenEvent(Action? next) => () =>
    {
        if (!APIManager.IsShowFirstTime() || !APIManager.UnlockFeature())
        {
            next?.Invoke();
            return;
        }
        PopupManager.Instance.OpenPopup<HalloweenController>(UIConstants.UIHalloween, static b => b.OnClickBtnInfo(), hideCallBack: next);
        APIManager.SetKeyShowFirstTime();
        UIMap.Instance?.ScrollBtnLeftToBottom();
    };

    /// <summary>The board once more when the event has ended, to spend the last candies.</summary>
    public static Action CanAutoShowFinishEventHalloween(Action? next) => () =>
    {
        var saved = DataManager.Get().halloween;
        bool ended = APIManager.GetTimeRemainEvent() <= 0 && APIManager.GetTimeShowEvent() > 0;
        if (!ended || saved.LastTimeShow || !APIManager.UnlockFeature())
        {
            next?.Invoke();
            return;
        }
        saved.LastTimeShow = true;
        PopupManager.Instance.OpenPopup(UIConstants.UIHalloween, hideCallBack: next);
    };
}
