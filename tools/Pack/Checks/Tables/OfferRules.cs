/*
 * Checks the packs sold for money: three tables of starter packs, the piggy banks, the beginner
 * pack, two VIP packs and the Easter offer. CheckStarterPacks and CheckVipPack hold the rules that
 * several packs share.
 */
namespace Lobbyhop.Pack.Checks;

sealed class OfferRules : TableRules
{
    protected override void Check()
    {
        CheckStarterPacks("table_starterpack_welcome", Tables.tableStarterPack.configs);
        CheckStarterPacks("table_starterpack_super", Tables.tableStarterPackSuper.configs);
        CheckStarterPacks("table_starterpack_mega", Tables.tableStarterPackMega.configs);

        var banks = Tables.tablePiggyBank.datas;
        Require("table_piggy_bank", banks.FirstOrDefault()?.id == 0, "The first bank is not bank 0.", "[0]");
        Each("table_piggy_bank", "", banks, p => p.max_amount > 0 ? null : $"Bank {p.id} holds nothing.");
        Sells("table_piggy_bank", banks.Select(p => p.product_id));

        Sells("table_beginner_pack", Tables.tableBeginnerPack.product_id);
        CheckVipPack(Tables.tableVipPack.vipPack1, 1);
        CheckVipPack(Tables.tableVipPack.vipPack2, 2);
        Sells("table_easter_day", Tables.tableEasterDay.product_id);
    }

    void CheckStarterPacks(string table, List<StarterPackData> packs)
    {
        // The hotels come from the shared config, so each of the three tables must have a pack for
        // every hotel listed there.
        Each("table_starterpack_config", "unlock_config", Tables.tableStarterPackConfig.unlock_config, u =>
            packs.Exists(p => p.hotelId == u.hotel) ? null : $"Hotel {u.hotel} has no pack in {table}.json.");
        Sells(table, packs.Select(p => p.productId));
        // Only the first fault of a pack is told. Without a pack_name the text comes from the
        // table's last word: hotel 3 in table_starterpack_mega needs "StarterPack/mega_pack3".
        Each(table, "configs", packs, p =>
            p.sale >= 100 ? $"A discount of {p.sale} % is no offer."
            : p.rewards.Count > 6 ? $"The popup has places for 6 rewards, not for {p.rewards.Count}."
            : NoText(p.pack_name != "" ? p.pack_name : $"StarterPack/{table.Split('_')[^1]}_pack{p.hotelId}"));
    }

    void CheckVipPack(VipPackData pack, int id)
    {
        string place = "vipPack" + id;
        Sells("table_vip_pack", pack.product_id);
        Require("table_vip_pack", pack.id == id, $"The id of {place} is not {id}.", place);
        // Only the first reward of each list counts, and an empty list makes this false. With 100
        // at once, 20 a day and 30 claims, the total must be 700.
        bool addsUp = pack is { instant_reward: [var instant, ..], daily_reward: [var daily, ..], total_reward: [var total, ..] }
            && total.number == instant.number + daily.number * pack.total_claim;
        Require("table_vip_pack", addsUp, "total_reward is not the sum of the instant reward and all daily ones.", place + ".total_reward");
        // An interval of -1 stands for one day, 86400 seconds.
        int interval = pack.time_next_claim == -1 ? (int)TimeSpan.FromDays(1).TotalSeconds : pack.time_next_claim;
        // Seven daily claims need 8 * 86400 = 691200 seconds.
        int needed = (pack.total_claim + 1) * interval;
        Require("table_vip_pack", pack.time_end >= needed,
            $"time_end is below {needed}: the first claim comes after one interval, and the last needs a whole one too.",
            place + ".time_end");
    }
}
