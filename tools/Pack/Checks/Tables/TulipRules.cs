/*
 * Reports gaps in the tulip event's stages and a pack table with no configs, and passes its event
 * type and product ids to the inherited checks.
 */
namespace Lobbyhop.Pack.Checks;

sealed class TulipRules : TableRules
{
    protected override void Check()
    {
        var stages = Tables.tableEventTulip.stage_data;
        // Keys 1, 2 and 4 count three, so stage 3 is reported.
        foreach (int missing in Enumerable.Range(1, stages.Count).Except(stages.Keys))
            Require("table_event_tulip", false, $"There are {stages.Count} stages, but no stage {missing}.", "stage_data");
        Runs("table_event_tulip", Tables.tableEventTulip.event_type);
        Require("table_tulip_pack", Tables.tableTulipPack.configs.Count > 0, "There is nothing to buy.");
        Sells("table_tulip_pack", Tables.tableTulipPack.configs.Select(p => p.product_id));
    }
}
