/// <summary>The offer of a season.</summary>
public sealed class TableEasterDay
{
    /// <summary>
    /// Zero takes the offer off sale, whatever its dates say.
    /// </summary>
    public int enable = 1;
    /// <summary>
    /// Only displayed; the price is not worked out from it.
    /// </summary>
    public int sale = 65;
    public string time_start = "";
    public string time_end = "";
    public string product_id = "";
    public float price;
    public UnlockData? unlock;
    public List<GameRewardItem> reward = [];
}
