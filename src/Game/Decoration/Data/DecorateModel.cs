/// <summary>Saved state of one decoration item. The members are named as stored.</summary>
public sealed class DecorateModel
{
    public int id;

    /// <summary>The variant in use, 1 to 3; 0 before the item is decorated.</summary>
    public int idx_use;
    public int unlock;
    public int[] buy_item = new int[3];
    public int[] watch_ads = new int[3];
}
