namespace GamePlay;

/// <summary>What map and level tell each other. It outlives every level.</summary>
public sealed partial class GamePlayManager
{
    sealed class Shared
    {
        public int Region = 1, Hotel = 1, Level = 1;
        public LevelModeType Mode;
        public GamePreviousState Previous = GamePreviousState.None;
    }

    static readonly PerStage<Shared> shared = new(static () => new());

    public static ref int currentRegion => ref shared.Value.Region;

    /// <summary>Chosen on the map; its levels are played.</summary>
    public static ref int currentHotel => ref shared.Value.Hotel;

    /// <summary>Being played, or played last.</summary>
    public static ref int currentLevel => ref shared.Value.Level;
    public static ref LevelModeType currentMode => ref shared.Value.Mode;

    /// <summary>How the last level ended.</summary>
    public static ref GamePreviousState previousState => ref shared.Value.Previous;
}
