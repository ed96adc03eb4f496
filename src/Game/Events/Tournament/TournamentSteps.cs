/// <summary>What the map shows by itself of the tournament.</summary>
public static class TournamentSteps
{
    /// <summary>New score flies to the button.</summary>
    public static Action CanAutoAnimAddScoreEventHT(Action? next) => () => next?.Invoke();

    /// <summary>The results of a round that has ended.</summary>
    public static Action CanAutoRewardEventHT(Action? next) => () => next?.Invoke();

    /// <summary>The introduction of a round.</summary>
    public static Action CanAutoIntroEventHT(Action? next) => () => next?.Invoke();

    /// <summary>The gift for having qualified.</summary>
    public static Action CanAutoUnlockHT(Action? next) => () => next?.Invoke();
}
