/*
 * Checks the boards and the candy shop of the Halloween event. Fault compares the totals of a
 * stage, then Check walks its tiles one by one, and last come the packs and the event's entry in
 * the server's calendar.
 */
using EventHalloween;

namespace Lobbyhop.Pack.Checks;

sealed class HalloweenRules : TableRules
{
    const string Table = "table_halloween";

    protected override void Check()
    {
        var config = Tables.tableHalloween.halloweenConfig;
        Each(Table, "stages", config.stages, Fault);
        foreach (var (index, stage) in config.stages.Index())
        {
            // Tile numbers start again at 1 on each board. The lambda raises this in its first
            // condition, so both of its messages already name the current place.
            int place = 0;
            Each(Table, $"stages[{index}].tileReward", stage.tileReward, tile =>
                tile.tileId != ++place ? $"Tile {tile.tileId} stands in the place of tile {place}."
                : tile.reward.Count != 1 ? $"Tile {place} has {tile.reward.Count} rewards; it shows one." : null);
        }
        Require(Table, config.iapPacks.Count == 2, $"The candy shop has places for 2 packs, not for {config.iapPacks.Count}.", "iapPacks");
        Runs(Table, Tables.tableHalloween.event_type);
        Sells(Table, config.iapPacks.Select(p => p.productId));
    }

    static string? Fault(StageData stage)
    {
        int pumpkins = stage.tileReward.SelectMany(r => r.reward).Where(r => r.type == RewardType.Pumpkin).Sum(r => r.number);
        if (stage.tileReward.Count != stage.numTile)
            return $"The board has {stage.numTile} tiles, but rewards for {stage.tileReward.Count}.";
        // More pumpkins than required are fine: 12 on the tiles pass for 10, while 9 do not.
        return pumpkins < stage.pumpkinRequired ? $"The board asks for {stage.pumpkinRequired} pumpkins and has {pumpkins}." : null;
    }
}
