public sealed class WatchAdsData
{
    public int id;
    public int type;
    public string progress_number = "";
    public List<GameRewardItem> reward = [];
    public int is_big;

    /// <summary>A chest gives one reward of its list, at random; other steps give all.</summary>
    public bool IsChest => type == 1;
}
