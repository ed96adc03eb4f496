public sealed class TableIAPSmall
{
    public List<IAPSmallData> configs = [];
}
