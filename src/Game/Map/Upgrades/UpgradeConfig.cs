/// <summary>The upgrades of one hotel.</summary>
public sealed class UpgradeConfig
{
    /// <summary>Coins that one gem makes up for.</summary>
    public int exchangeRate;

    /// <summary>1: the items follow the level being played, nothing is bought.</summary>
    public int auto_upgrade;

    /// <summary>Stands before "upgr" in the keys of the items' texts.</summary>
    public string prefix_multi = "";

    /// <summary>Every level of every item.</summary>
    public List<UpgradeData> data = [];

    public UpgradeData? Find(int id, int level) => data.Find(r => r.id == id && r.level == level);
}
