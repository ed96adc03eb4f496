/// <summary>All that the player owns besides money.</summary>
public static class UIBackPack
{
    /// <summary>A step of the map's chain.</summary>
    public static Action CheckTutCardBoostConvert(Action? next) => () => next?.Invoke();
}
