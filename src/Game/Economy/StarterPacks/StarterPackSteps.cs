/// <summary>What the map shows by itself of the starter packs.</summary>
public static class StarterPackSteps
{
    /// <summary>The current hotel's pack, when it is due.</summary>
    public static Action CanAutoPopupStarterPack(Action? next) => () => next?.Invoke();
}
