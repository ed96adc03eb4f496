/// <summary>
/// Holds starter pack rows with the same fields and defaults as TableStarterPack.
/// </summary>
public sealed class TableStarterPackMega
{
    public int countDown = 3600;
    public int sale = 65;
    public List<StarterPackData> configs = [];
    public int version;
}
