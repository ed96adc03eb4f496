namespace GamePlay;

/// <summary>What a level can ask for, and everything that goes by it: in this order the first one with a goal counts.</summary>
sealed record GoalKind(
    Func<LevelData, int> Goal, Func<LevelDataCount, int> Count, string Icon, string TextKey, GamePreviousState Missed)
{
    public static readonly GoalKind[] All =
    [
        new(static l => l.match_keys, static c => c.match_keys, "match_key", "goal_match_key", GamePreviousState.NotEnoughMatchKey),
        new(static l => l.smiles, static c => c.smiles, "smile", "goal_smile", GamePreviousState.NotEnoughSmile),
        new(static l => l.likes, static c => c.likes, "like", "goal_like", GamePreviousState.NotEnoughLike),
        new(static l => l.gold, static c => c.gold, "coin", "goal_coin", GamePreviousState.NotEnoughCoin),
        new(static l => l.keys, static c => c.keys, "key", "goal_key", GamePreviousState.NotEnoughKey),
    ];

    public static GoalKind? Of(LevelData level) => Array.Find(All, k => k.Goal(level) > 0);
}
