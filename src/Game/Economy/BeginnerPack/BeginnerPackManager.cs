/// <summary>One cheap pack for new players.</summary>
public static class BeginnerPackManager
{
    /// <summary>A step of the map's chain.</summary>
    public static Action CanAutoPopup(Action? next) => () => next?.Invoke();
}
