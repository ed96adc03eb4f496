namespace Lobbyhop.Bot;

/// <summary>A player's purse, and what it has bought for the hotel so far.</summary>
public sealed class Purse(UpgradeConfig shop)
{
    readonly Dictionary<int, int> owned = [];

    public int Coins { get; private set; }

    /// <summary>The levels of the hotel's items, by their ids.</summary>
    public IReadOnlyDictionary<int, int> Upgrades => owned;

    /// <summary>What can be bought before a level: of every item that is there, its next step, the cheapest first.</summary>
    public IEnumerable<UpgradeData> ForSale(int level) =>
        shop.data.Where(r => !r.IsHidden && r.unlockAt <= level && r.level == owned.GetValueOrDefault(r.id, 1) + 1).OrderBy(r => r.costCoin);

    public void Earn(int coins) => Coins += coins;

    /// <summary>Buys as long as the purse allows, and tells what.</summary>
    public List<UpgradeData> Shop(int level)
    {
        var bought = new List<UpgradeData>();
        while (ForSale(level).FirstOrDefault() is { } next && next.costCoin <= Coins)
        {
            Coins -= next.costCoin;
            owned[next.id] = next.level;
            bought.Add(next);
        }
        return bought;
    }
}
