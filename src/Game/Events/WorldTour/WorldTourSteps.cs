/// <summary>What the map shows by itself of the world tour.</summary>
public static class WorldTourSteps
{
    /// <summary>The introduction, or the track after a win.</summary>
    public static Action CanAutoShowWorldTour(Action? next) => () => next?.Invoke();
}
