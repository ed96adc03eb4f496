namespace GamePlay;

/// <summary>Where guests leave their bags until they are brought to the rooms.</summary>
public sealed class ShelfController : SingletonOnce<ShelfController>
{
    public List<CusBagItem> listItem = [];

    protected override void OnEnable() => listItem.ForEach(static i => i.Reset());

    /// <summary>The first bag's name, or none.</summary>
    public string? CheckAndTakeItem()
    {
        if (listItem.Find(static i => i.Node.Active) is not { } bag) return null;
        bag.Node.Active = false;
        return bag.itemName;
    }

    /// <summary>False when the shelf is full.</summary>
    public bool CusSetDownItem(string itemName)
    {
        var free = listItem.Find(static i => !i.Node.Active);
        free?.LoadImg(itemName);
        return free != null;
    }
}
