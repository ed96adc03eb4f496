/// <summary>Which hotels have starter offers, and from which level.</summary>
public sealed class TableStarterPackConfig
{
    public List<int> exclude_hotel = [];
    public List<int> pack1_exclude = [], pack2_exclude = [], pack3_exclude = [];
    public List<UnlockData> unlock_config = [];
}
