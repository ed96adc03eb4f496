/// <summary>All hotels, in the order they are played.</summary>
public sealed class TableMap
{
    public const string TABLE_NAME = "table_map.json";
    public List<MapData> datas = [];
}
