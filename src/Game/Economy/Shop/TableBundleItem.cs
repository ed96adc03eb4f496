/// <summary>
/// Holds the bundle rows in one list, empty until filled.
/// </summary>
public sealed class TableBundleItem
{
    public List<BundleItemData> configs = [];
}
