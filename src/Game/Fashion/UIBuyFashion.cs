namespace Fashion;

/// <summary>The offer of an outfit.</summary>
public static class UIBuyFashion
{
    /// <summary>A step of the map's chain.</summary>
    public static Action CanAutoPopup(Action? next) => () => next?.Invoke();
}
