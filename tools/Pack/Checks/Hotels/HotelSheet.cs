using GamePlay;
using Lobbyhop.Host;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>A hotel as it was designed: its house, which nobody plays in here, and its upgrades.</summary>
sealed record HotelSheet(int Number, Node House, UpgradeConfig Upgrades)
{
    public GamePlayConfig Config { get; } = House.Get<GamePlayConfig>()!;
    public string Layout => $"Hotels/hotel{Number}";
    public string Folder => $"hotels/hotel{Number}";

    /// <summary>All hotels with a layout that can be made; what is wrong with the others, its own check tells.</summary>
    public static IEnumerable<HotelSheet> All(Workshop workshop)
    {
        var numbers = workshop.Content.List("hotels").Select(static path => path.Split('/')[1]).Distinct()
            .Select(static folder => int.TryParse(folder.Replace("hotel", ""), out int number) ? number : 0)
            .Where(static number => number > 0);
        foreach (int number in numbers)
        {
            string layout = $"Hotels/hotel{number}";
            if (!workshop.Stage.Layouts.Has(layout) || workshop.Stage.Layouts.Check(layout).Problems.Count > 0) continue;
            var upgrades = workshop.Read<UpgradeConfig>($"hotels/hotel{number}/UpgradeConfig.json");
            yield return new(number, workshop.Stage.Layouts.Make(layout), upgrades);
        }
    }

    public string PathOf(string picture, bool isInAtlas) => $"{Folder}/{(isInAtlas ? "atlas" : "upgrade")}/{picture}";

    public IEnumerable<UpgradeData> RowsOf(string item) => Upgrades.data.Where(r => r.configName == item);

    /// <summary>The level from which an item is there; 1 for things without upgrades.</summary>
    public int UnlockOf(string item) => RowsOf(item).FirstOrDefault()?.unlockAt ?? 1;

    /// <summary>The highest price that any upgrade brings.</summary>
    public int Best(string item, Func<UpgradeData, int> price) => RowsOf(item).Select(price).DefaultIfEmpty().Max();
}
