/// <summary>One of the three starter packs, with a row for each hotel.</summary>
public sealed class TableStarterPack
{
    /// <summary>Seconds that the offer lasts.</summary>
    public int countDown = 3600;
    public int sale = 65;
    public List<StarterPackData> configs = [];
    public int version;
}
