/// <summary>
/// Wraps a list of boosters that starts empty rather than null.
/// </summary>
public sealed class TableMiniGameBooster
{
    public List<MiniGameBoostData> datas = [];
}
