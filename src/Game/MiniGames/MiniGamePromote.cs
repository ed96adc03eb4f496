/// <summary>Lets players try a mini-game before they are open.</summary>
public static class MiniGamePromote
{
    /// <summary>A step of the map's chain.</summary>
    public static Action CanAutoPopup(Action? next) => () => next?.Invoke();
}
