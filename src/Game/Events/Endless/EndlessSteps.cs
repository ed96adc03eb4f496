/// <summary>What the map shows by itself of the endless challenge.</summary>
public static class EndlessSteps
{
    /// <summary>The results of a round that has ended.</summary>
    public static Action CanAutoRewardEventEndless(Action? next) => () => next?.Invoke();

    /// <summary>The introduction, or the leaderboard after a run.</summary>
    public static Action CanAutoShowEndlessEvent(Action? next) => () => next?.Invoke();
}
