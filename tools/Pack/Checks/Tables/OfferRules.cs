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
            Require(table, rows.All(p => p.sale < 100 && p.rewards.Count <= 6),
                "A discount is below 100, and the popup holds six rewards.");
            Says(table, rows.Select(p => p.pack_name != "" ? p.pack_name : $"StarterPack/{table.Split('_')[^1]}_pack{p.hotelId}"));
        }

        var banks = Tables.tablePiggyBank.datas;
        Require("table_piggy_bank", banks.FirstOrDefault()?.id == 0 && banks.All(p => p.max_amount > 0),
            "The first bank is 0, and each holds something.");
        Sells("table_piggy_bank", banks.Select(p => p.product_id));

        Sells("table_beginner_pack", Tables.tableBeginnerPack.product_id);
        CheckVipPack(Tables.tableVipPack.vipPack1, 1);
        CheckVipPack(Tables.tableVipPack.vipPack2, 2);
        Sells("table_easter_day", Tables.tableEasterDay.product_id);
    }

    void CheckVipPack(VipPackData pack, int id)
    {
        Sells("table_vip_pack", pack.product_id);
        Require("table_vip_pack", pack.id == id, "The packs have the ids 1 and 2.");
        bool addsUp = pack is { instant_reward: [var instant, ..], daily_reward: [var daily, ..], total_reward: [var total, ..] }
            && total.number == instant.number + daily.number * pack.total_claim;
        Require("table_vip_pack", addsUp, "The total is the instant reward and all daily ones.");
        int interval = pack.time_next_claim == -1 ? (int)TimeSpan.FromDays(1).TotalSeconds : pack.time_next_claim;
        Require("table_vip_pack", pack.time_end >= (pack.total_claim + 1) * interval,
            "The period is one claim longer than its claims: the first comes after one interval, and the last needs a whole one too.");
    }
}
