namespace GamePlay;

/// <summary>What map and level tell each other. It outlives every level.</summary>
public sealed partial class GamePlayManager
{
    sealed class Shared
    {
        public int Region = 1, Hotel = 1, Level = 1;
        public LevelModeType Mode;
        public readonly UsingBoostData Boosts = new();
        public LevelDataCount Count = new();
        public bool HasResult, ShowsSecondChance, TimeIsUp, PreventTouch, RocketActive;
        public int SecondChances, SpecialGuests, Lost;
    }

    static readonly PerStage<Shared> shared = new(static () => new());
    static readonly PerSave<GamePreviousState> previous = new(static () => GamePreviousState.None);

    public static ref int currentRegion => ref shared.Value.Region;

    /// <summary>Chosen on the map; its levels are played.</summary>
    public static ref int currentHotel => ref shared.Value.Hotel;

    /// <summary>Being played, or played last.</summary>
    public static ref int currentLevel => ref shared.Value.Level;
    public static ref LevelModeType currentMode => ref shared.Value.Mode;

    /// <summary>How the last level ended.</summary>
    public static ref GamePreviousState previousState => ref previous.Value;

    public static bool IsEndless => currentMode == LevelModeType.Endless;
    public static UsingBoostData boostData => shared.Value.Boosts;
    public static ref LevelDataCount dataCount => ref shared.Value.Count;

    /// <summary>Won or lost: nothing counts any more.</summary>
    public static ref bool hasGameResult => ref shared.Value.HasResult;
    public static ref bool showSecondChance => ref shared.Value.ShowsSecondChance;

    /// <summary>The clock has reached 0.</summary>
    public static ref bool finishCountTime => ref shared.Value.TimeIsUp;
    public static ref bool isPreventTouch => ref shared.Value.PreventTouch;
    public static ref bool isRocketActive => ref shared.Value.RocketActive;

    /// <summary>Second chances offered in this level.</summary>
    public static ref int countTimeNSC => ref shared.Value.SecondChances;
    public static ref int countCusSpecial => ref shared.Value.SpecialGuests;

    /// <summary>Levels lost since the player was on the map.</summary>
    public static ref int countGameLose => ref shared.Value.Lost;

    public static void ResetGameLoseArrow() => countGameLose = 0;
}
