namespace Lobbyhop.Pack.Checks;

sealed class TulipRules : TableRules
{
    protected override void Check()
    {
        var stages = Tables.tableEventTulip.stage_data;
        Require("table_event_tulip", CountTo(stages.Count, stages.Keys), "The stages are 1, 2, 3 ...");
        Require("table_tulip_pack", Tables.tableTulipPack.configs.Count > 0, "There is something to buy.");
        Sells("table_tulip_pack", Tables.tableTulipPack.configs.Select(p => p.product_id));
    }
}
