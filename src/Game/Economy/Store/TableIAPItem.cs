/// <summary>
/// Holds the IAPItemData entries as a plain list, empty until it is filled.
/// </summary>
public sealed class TableIAPItem
{
    public List<IAPItemData> configs = [];
}
