/// <summary>Packs that pay gems every day.</summary>
public static class VipPackManager
{
    /// <summary>A step of the map's chain.</summary>
    public static Action CanAutoPopup(Action? next) => () => next?.Invoke();
}
