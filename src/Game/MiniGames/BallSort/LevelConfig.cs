namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>The game's settings file.</summary>
public sealed class LevelConfig
{
    /// <summary>Videos a run may watch for more time (nmt) and for second chances (nsc).</summary>
    public int limit_watch_ads_nmt = 2, limit_watch_ads_nsc = 2;

    /// <summary>Gems for the first purchase of a run, the second, and so on.</summary>
    public List<int> price_nmt = [], price_nsc = [];

    /// <summary>How much of a board's time "more time" gives back.</summary>
    public int time_added_percent;
    public List<UserLevel> user_level = [];
    public List<LevelDifficulty> level_dificulty = [];
    public List<RewardData> rewards = [];

    /// <summary>One of those that the board's band lists. Without a band the last one counts; an unknown name means the first.</summary>
    public LevelDifficulty DrawDifficulty(int board, Random random)
    {
        var names = (user_level.Find(band => band.level_from <= board && board <= band.level_to) ?? user_level[^1]).level_difficulty;
        string name = names[random.Next(names.Count)];
        return level_dificulty.Find(difficulty => difficulty.level_difficulty == name) ?? level_dificulty[0];
    }
}
