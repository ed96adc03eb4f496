/// <summary>The offer of the season.</summary>
public static class EasterDayManager
{
    static readonly PerStage<bool> called = new(static () => false);

    /// <summary>It has opened by itself in this run.</summary>
    public static ref bool autoPopupCalled => ref called.Value;

    /// <summary>A step of the map's chain.</summary>
    public static Action CanAutoPopup(Action? next) => () => next?.Invoke();
}
