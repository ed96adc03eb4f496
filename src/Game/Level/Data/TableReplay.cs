/// <summary>How levels go on after the last one: row 0 for hotel 1, row 1 for all others.</summary>
public sealed class TableReplay
{
    public List<ReplayLevelData> datas = [];
}
