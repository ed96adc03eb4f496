/// <summary>What the map shows by itself of the mini-games.</summary>
public static class MiniGameSteps
{
    /// <summary>The tutorial, once they are open.</summary>
    public static Action CanAutoTutMiniGame(Action? next) => () => next?.Invoke();
}
