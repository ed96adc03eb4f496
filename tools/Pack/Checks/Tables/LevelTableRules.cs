/*
 * Checks the tables used around a level: boosters, second chances after losing, star gifts and
 * replay rewards.
 */
namespace Lobbyhop.Pack.Checks;

sealed class LevelTableRules : TableRules
{
    protected override void Check()
    {
        var boosters = Tables.tableBooster.datas;
        foreach (int type in Enumerable.Range(0, 5))
            Require("table_booster", boosters.Exists(b => b.type == type), $"There is no booster of type {type}.");
        // Together with the loop above, this leaves exactly one booster for each type from 0 to 4.
        AllDiffer("table_booster", "", boosters, b => b.type);
        Shows("table_booster", boosters.SelectMany(b => new[] { b.img, b.img_quantity }));
        Says("table_booster", boosters.SelectMany(b => new[] { b.name, b.des }));

        var chances = Tables.tableSecondChance.datas.dataPacks;
        // One pack may cover several reasons, but a pack without rewards covers none, even if it
        // names the reason.
        foreach (int reason in (int[])[2, 3, 4, 5, 6, 7, 8, 11])
            Require("table_second_chance", chances.Exists(p => p.reasonLoses.Contains(reason) && p.rewardDatas.Count > 0),
                $"Nothing is offered for the reason {reason} of losing.", "dataPacks");
        Says("table_second_chance", chances.SelectMany(p => p.rewardDatas).Select(o => o.contentReward));

        // The key also serves as the place, so the problem points to the line where that hotel
        // stands.
        foreach (var (hotel, gifts) in Tables.tableStarGift.data)
            Require("table_star_gift", gifts.Count > 0, $"{hotel} has no gifts. Leave it out.", hotel);
        int cycles = Tables.tableReplay.datas.Count;
        Require("table_replay", cycles == 2, $"There are {cycles} rows, but one is for hotel 1 and one for the others.");
    }
}
