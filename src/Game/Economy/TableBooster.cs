/// <summary>
/// Holds the boosters' names, prices and quantities as a list without a key, so finding one by type
/// means searching it.
/// </summary>
public sealed class TableBooster
{
    public List<BoostData> datas = [];
}
