using EventHT;

/// <summary>What the map shows by itself of the tournament.</summary>
public static class TournamentSteps
{
    /// <summary>New score flies to the button.</summary>
    public static Action CanAutoAnimAddScoreEventHT(Action? next) => () =>
    {
        if (APIManager.eventData == null || APIManager.scoreCacheAdd <= 0)
        {
            next?.Invoke();
            return;
        }
        ScoreFlight.ShowAnimClaim(APIManager.scoreCacheAdd, next);
        APIManager.scoreCacheAdd = 0;
    };

    /// <summary>The results of a round that has ended.</summary>
    public static Action CanAutoRewardEventHT(Action? next) => () =>
    {
        var ended = APIManager.UnlockFeature() ? APIManager.GetModelEventInfor(APIManager.HasRewardEventId()) : null;
        if (ended == null || !UILeader.TryOpen(ended, showReward: true, next)) next?.Invoke();
    };

    /// <summary>The introduction of a round, for a player without points in it.</summary>
    public static Action CanAutoIntroEventHT(Action? next) => () =>
    {
        if (APIManager.Playable is not { id: var id } || APIManager.HasKeyShowIntro(id) || APIManager.GetMeData(id)?.score > 0)
        {
            next?.Invoke();
            return;
        }
        PopupManager.Instance.OpenPopup(UIConstants.UIQuestHT, hideCallBack: next);
        APIManager.SetKeyShowIntro(id);
    };

    /// <summary>The gift for having qualified. It ends the chain.</summary>
    public static Action CanAutoUnlockHT(Action? next) => () =>
    {
        if (APIManager.eventData is { SecondsLeft: > 0 } tournament && APIManager.CanJoin(tournament)) EventController.Join(tournament);
        else next?.Invoke();
    };
}
