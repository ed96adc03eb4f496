using GamePlay;

namespace EventHT;

/// <summary>What the tournament counts in a level beyond the level's own counters.</summary>
sealed class ScoreDetail
{
    public int cleanRoom, numDrink;

    public int Points(EventCountType countBy, LevelDataCount level, int coins) => countBy switch
    {
        EventCountType.EarnCoin => coins,
        EventCountType.Like => level.likes,
        EventCountType.Smile => level.smiles,
        EventCountType.WinLevel => 1,
        EventCountType.MatchKey => level.match_keys,
        EventCountType.CleanRoom => cleanRoom,
        EventCountType.Drink => numDrink,
        _ => 0,
    };
}
