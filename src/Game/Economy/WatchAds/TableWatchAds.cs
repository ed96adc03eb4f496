/// <summary>The ladder of videos.</summary>
public sealed class TableWatchAds
{
    public int cool_down_watch = 600;
    public int cool_down_watch_count = 5;
    public List<WatchAdsData> data = [];
}
