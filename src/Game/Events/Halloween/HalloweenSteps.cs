/// <summary>What the map shows by itself of the candy event.</summary>
public static class HalloweenSteps
{
    /// <summary>The introduction.</summary>
    public static Action CanAutoShowHalloweenEvent(Action? next) => () => next?.Invoke();

    /// <summary>The board once more, when the event has ended.</summary>
    public static Action CanAutoShowFinishEventHalloween(Action? next) => () => next?.Invoke();
}
