using EventEndless;

/// <summary>What the map shows by itself of the endless challenge.</summary>
public static class EndlessSteps
{
    /// <summary>The results of a round that has ended, once the player's final ranks are known.</summary>
    public static Action CanAutoRewardEventEndless(Action? next) => () =>
    {
        int id = APIManager.HasRewardEventId();
        if (APIManager.UnlockFeature() && APIManager.GetModelEventInfor(id) is { } round && APIManager.GetMeData(id) != null)
            UILeader.Open(round, showReward: true, next);
        else next?.Invoke();
    };

    /// <summary>The introduction, or the leaderboard after a run. The latter ends the chain.</summary>
    public static Action CanAutoShowEndlessEvent(Action? next) => () =>
    {
        if (APIManager.HasShowFirstTimeEvent() && APIManager.UnlockFeature())
        {
            PopupManager.Instance.OpenPopup(UIConstants.UIEndlessIntro, hideCallBack: next);
            APIManager.SetKeyShowFirstTime();
        }
        else if (APIManager.cacheWinLevel)
        {
            APIManager.cacheWinLevel = false;
            EventController.OnClickBtnEvent();
        }
        else next?.Invoke();
    };
}
