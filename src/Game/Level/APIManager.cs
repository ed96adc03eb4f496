/*
 * Answers questions about a level's goal and draws the random times that guests take. Target,
 * score, icon and text come from the GoalKind that fits the level, while the IsLevel tests read
 * the level's fields directly. The time methods share Draw, each with its own pair of bounds from
 * the time config.
 */
namespace GamePlay;

/// <summary>What the hotel asks the level's rules, and how the rest of the game gets into a level.</summary>
public static partial class APIManager
{
    /// <summary>
    /// A level that fits no kind gets goal 0, and GetGameScore gives 0 for it as well.
    /// </summary>
    public static int GetLevelGoal(LevelData level) => GoalKind.Of(level)?.Goal(level) ?? 0;
    public static int GetGameScore(LevelData level, LevelDataCount count) => GoalKind.Of(level)?.Count(count) ?? 0;

    /// <summary>Coins look different in each hotel.</summary>
    public static string GetIconGoal(LevelData level) => GoalKind.Of(level) switch
    {
        { Icon: "coin" } => "coin" + GamePlayManager.currentHotel,
        { } kind => kind.Icon,
        _ => "",
    };

    public static string GetTextGoalLevel(LevelData level) => GoalKind.TextKeyOf(level);

    public static bool IsLevelCoin(LevelData level) => level.gold > 0;
    public static bool IsLevelLike(LevelData level) => level.likes > 0;
    public static bool IsLevelSmile(LevelData level) => level.smiles > 0;
    public static bool IsLevelMatchKey(LevelData level) => level.match_keys > 0;
    public static bool IsLevelKey(LevelData level) => level.keys > 0;
    /// <summary>
    /// This and the next two are switches that are on only at exactly 1, unlike the amounts above,
    /// where anything over 0 counts.
    /// </summary>
    public static bool IsLevelTrash(LevelData level) => level.no_trash == 1;
    public static bool IsLevelMissKey(LevelData level) => level.no_banished == 1;
    public static bool IsLevelMissOrder(LevelData level) => level.no_expire == 1;

    /// <summary>Stages of an endless run.</summary>
    public static int GetMaxLevelEndless() => 10;

    static TimeConfig Times => GamePlayDataManager.timeConfig;
    public static int GetTimeInitCus() => Draw(Times.timeInitCusMin, Times.timeInitCusMax);
    public static int GetTimeInitSpecialCus() => Draw(Times.timeInitCusSpecialMin, Times.timeInitCusSpecialMax);
    public static int GetTimeDelayCallNextOrder() => Draw(Times.minTimeCallNextOrder, Times.maxTimeCallNextOrder);
    public static int GetTimeSleep() => Draw(Times.timeCusSleepMin, Times.timeCusSleepMax);

    /// <summary>
    /// Next leaves max out, so bounds of 3 and 6 give 3, 4 or 5. Equal or reversed bounds skip the
    /// draw and give min, so 5 and 5 give 5.
    /// </summary>
    static int Draw(int min, int max) => min >= max ? min : Stage.Current.Random.Next(min, max);
}
