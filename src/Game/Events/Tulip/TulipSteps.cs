/// <summary>What the map shows by itself of the tulip event.</summary>
public static class TulipSteps
{
    /// <summary>The event after one of its levels, or its introduction.</summary>
    public static Action CanAutoPopEventTulip(Action? next) => () => next?.Invoke();
}
