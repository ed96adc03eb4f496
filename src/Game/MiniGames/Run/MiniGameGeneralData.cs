/// <summary>The settings file of a game that offers no more time.</summary>
public sealed class MiniGameGeneralData
{
    /// <summary>Gems for the first second chance of a run, the second, and so on.</summary>
    public List<int> price_nsc = [];
    public int limit_watch_ads = 2;
    public List<MiniGameStage> reward_datas = [];
}
