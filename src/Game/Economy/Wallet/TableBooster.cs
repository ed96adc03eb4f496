/// <summary>
/// Finds the first booster row whose type number equals the enum value.
/// </summary>
public sealed class TableBooster
{
    public List<BoostData> datas = [];

    public BoostData? GetBoostData(BoostType type) => datas.Find(row => row.type == (int)type);
}
