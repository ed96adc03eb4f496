namespace Lobbyhop.Pack.Checks;

sealed class OfferRules : TableRules
{
    protected override void Check()
    {
        var starterPacks = new[]
        {
            (Table: "table_starterpack_welcome", Rows: Tables.tableStarterPack.configs),
            (Table: "table_starterpack_super", Rows: Tables.tableStarterPackSuper.configs),
            (Table: "table_starterpack_mega", Rows: Tables.tableStarterPackMega.configs),
        };
        foreach (var (table, rows) in starterPacks)
        {
            Require("table_starterpack_config", Tables.tableStarterPackConfig.unlock_config.All(u => rows.Any(r => r.hotelId == u.hotel)),
                "A hotel that takes part has a row in all three tables.");
            Sells(table, rows.Select(p => p.productId));
        }

        var banks = Tables.tablePiggyBank.datas;
        Require("table_piggy_bank", banks.FirstOrDefault()?.id == 0 && banks.All(p => p.max_amount > 0),
            "The first bank is 0, and each holds something.");
        Sells("table_piggy_bank", banks.Select(p => p.product_id));

        Sells("table_beginner_pack", Tables.tableBeginnerPack.product_id);
        Sells("table_vip_pack", Tables.tableVipPack.vipPack1.product_id, Tables.tableVipPack.vipPack2.product_id);
        Sells("table_easter_day", Tables.tableEasterDay.product_id);
    }
}
