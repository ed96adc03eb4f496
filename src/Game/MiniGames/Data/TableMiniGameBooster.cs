/// <summary>
/// Finds a booster's row by its type number: the first match, or null without one.
/// </summary>
public sealed class TableMiniGameBooster
{
    public List<MiniGameBoostData> datas = [];

    public MiniGameBoostData? GetMiniGameBoostData(BoostType type) => datas.Find(row => row.type == (int)type);
}
