namespace CardGame;

/// <summary>The game's settings file. "nmt" is more time, "nsc" the second chance.</summary>
public sealed class GeneralData
{
    /// <summary>Gems for the first purchase of a run, the second, and so on.</summary>
    public List<int> price_nmt = [], price_nsc = [];

    /// <summary>Videos a run may watch.</summary>
    public int limit_ads_nmt = 1, limit_ads_nsc = 2;

    /// <summary>In percent of the level's time.</summary>
    public int time_add_nmt = 25;
    public List<MiniGameStage> reward_datas = [];
}
