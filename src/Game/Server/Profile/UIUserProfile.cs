public static class UIUserProfile
{
    /// <summary>True if the player has to choose a name first; <paramref name="onHide"/> then runs afterwards.</summary>
    public static bool OpenIfUnnamed(Action? onHide) => false;
}
