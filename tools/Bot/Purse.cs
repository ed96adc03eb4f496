namespace Lobbyhop.Bot;

/// <summary>A player's purse, and what it has bought for the hotel so far.</summary>
/// <param name="firstShopLevel">The level before which the map first has the Upgrade button.</param>
public sealed class Purse(UpgradeConfig shop, int firstShopLevel)
{
    /// <summary>About as long as a level takes, with the popups around it.</summary>
    const int SecondsPerLevel = 180;

    readonly Dictionary<int, int> owned = [];
    readonly List<(UpgradeData Row, int Level)> deliveries = [];

    public int Coins { get; private set; }

    /// <summary>The levels of the hotel's items, by their ids.</summary>
    public IReadOnlyDictionary<int, int> Upgrades => owned;

    public void Earn(int coins) => Coins += coins;

    /// <summary>Before a level: buys as long as the purse allows, takes what has been delivered, and returns what was bought.</summary>
    public List<UpgradeData> Shop(int level)
    {
        var bought = new List<UpgradeData>();
        while (level >= firstShopLevel && Cheapest(level) is { } next && next.costCoin <= Coins)
        {
            Coins -= next.costCoin;
            deliveries.Add((next, level + (int)Math.Ceiling((double)next.timeDelivery / SecondsPerLevel)));
            bought.Add(next);
        }
        foreach (var (row, _) in deliveries.Where(d => d.Level <= level)) owned[row.id] = row.level;
        deliveries.RemoveAll(d => d.Level <= level);
        return bought;
    }

    /// <summary>Of the next steps of the items that are there and not being delivered.</summary>
    UpgradeData? Cheapest(int level) => shop.data
        .Where(r => !r.IsHidden && r.unlockAt <= level && r.level == owned.GetValueOrDefault(r.id, 1) + 1)
        .Where(r => !deliveries.Exists(d => d.Row.id == r.id))
        .MinBy(static r => r.costCoin);
}
