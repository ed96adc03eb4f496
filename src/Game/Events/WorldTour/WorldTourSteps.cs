using EventWT;

/// <summary>What the map shows by itself of the world tour.</summary>
public static class WorldTourSteps
{
    /// <summary>The introduction, or the track after a win.</summary>
    public static Action CanAutoShowWorldTour(Action? next) => () =>
    {
        bool unlocked = GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.worldTourUnlock);
        if (unlocked && EventManagers.HasShowFirstTimeEvent() && EventManagers.CheckRandomFinish())
        {
            PopupManager.Instance.OpenPopup(UIConstants.UIWorldTourIntro, hideCallBack: next);
            EventManagers.SetKeyShowFirstTime();
            UIMap.Instance?.ScrollBtnLeftToBottom();
        }
        else if (EventManagers.cacheWinLevel) PopupManager.Instance.OpenPopup(UIConstants.UIWorldTour, hideCallBack: next);
        else next?.Invoke();
    };
}
