namespace GamePlay;

/// <summary>A counter's stock, as it looks at one upgrade level. It is empty when a level begins.</summary>
public sealed class ItemFillUpData : Component
{
    public int levelUpgrade = 1;
    public List<ItemFillUpInfor> datas = [];

    IEnumerable<Node> All => datas.SelectMany(static d => d.listObject);

    protected override void OnEnable()
    {
        foreach (var unit in All) unit.Active = false;
    }

    public void ShowAll()
    {
        foreach (var unit in All) unit.Active = true;
    }

    /// <summary>The next unit to take, or none.</summary>
    public Node? GetHideItem(string itemName)
    {
        if (datas.Find(d => d.itemName == itemName) is { } units) return units.listObject.Find(static u => u.Active);
        Log.Info("ItemFillUpData has no item left to hide");
        return null;
    }

    /// <summary>The one for the upgrade level that counts now.</summary>
    public static ItemFillUpData? Current(List<ItemFillUpData> all, string fillUpItemBy)
    {
        int level = UpgradeGameplayManager.GetLevelUpgradeByConfigName(fillUpItemBy);
        return all.Find(d => d.levelUpgrade == level);
    }
}
