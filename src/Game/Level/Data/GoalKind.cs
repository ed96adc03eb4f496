/*
 * Describes each kind of goal once and finds the one that counts for a level. The lookups share
 * First, which returns the first kind whose target is above zero, and differ in their order of
 * precedence. A level with several goals can therefore get different kinds from them.
 */
namespace GamePlay;

/// <summary>What a level can ask for, and everything that goes by it. Of several goals the first one counts.</summary>
sealed record GoalKind(
    Func<LevelData, int> Goal, Func<LevelDataCount, int> Count, string Icon, string TextKey, GamePreviousState Missed)
{
    static readonly GoalKind
        matchKeys = new(static l => l.match_keys, static c => c.match_keys, "match_key", "goal_match_key",
            GamePreviousState.NotEnoughMatchKey),
        smiles = new(static l => l.smiles, static c => c.smiles, "smile", "goal_smile", GamePreviousState.NotEnoughSmile),
        likes = new(static l => l.likes, static c => c.likes, "like", "goal_like", GamePreviousState.NotEnoughLike),
        gold = new(static l => l.gold, static c => c.gold, "coin", "goal_coin", GamePreviousState.NotEnoughCoin),
        keys = new(static l => l.keys, static c => c.keys, "key", "goal_key", GamePreviousState.NotEnoughKey);

    public static GoalKind? Of(LevelData level) => First(level, matchKeys, smiles, likes, gold, keys);
    /// <summary>
    /// With both smiles and gold set, this gives goal_coin while Of picks smiles. Without a goal it
    /// is an empty text.
    /// </summary>
    public static string TextKeyOf(LevelData level) => First(level, matchKeys, gold, keys, smiles, likes)?.TextKey ?? "";
    public static GamePreviousState? LoseReasonOf(LevelData level) => First(level, likes, smiles, keys, gold, matchKeys)?.Missed;
    public static GoalKind? OfEndlessRun(LevelData level) => First(level, gold, likes, smiles, matchKeys, keys);

    /// <summary>
    /// The order of the arguments is the precedence, and null means that none of them has a target
    /// above zero.
    /// </summary>
    static GoalKind? First(LevelData level, params ReadOnlySpan<GoalKind> order)
    {
        foreach (var kind in order)
            if (kind.Goal(level) > 0) return kind;
        return null;
    }
}
