public sealed class StarGiftData
{
    public int stage;
    public int gift_id;

    /// <summary>Counted from the hotel's first level.</summary>
    public int require_star;
    public List<GameRewardItem> reward = [];
}
