public sealed class WatchAdsData
{
    public int id;

    /// <summary>1: a chest.</summary>
    public int type;
    public string progress_number = "";
    public List<GameRewardItem> reward = [];
    public int is_big;
}
