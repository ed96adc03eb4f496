namespace Lobbyhop.Pack.Checks;

sealed class LevelTableRules : TableRules
{
    protected override void Check()
    {
        var boosters = Tables.tableBooster.datas;
        Require("table_booster", CountTo(5, boosters.Select(b => b.type + 1)), "There are five kinds of boosters, 0 to 4.");
        Shows("table_booster", boosters.SelectMany(b => new[] { b.img, b.img_quantity }));
        Says("table_booster", boosters.SelectMany(b => new[] { b.name, b.des }));

        var chances = Tables.tableSecondChance.datas.dataPacks;
        int[] reasons = [2, 3, 4, 5, 6, 7, 8, 11];
        Require("table_second_chance", reasons.All(r => chances.Any(p => p.reasonLoses.Contains(r) && p.rewardDatas.Count > 0)),
            "Some reason of losing has no offer.");
        Says("table_second_chance", chances.SelectMany(p => p.rewardDatas).Select(o => o.contentReward));

        Require("table_star_gift", Tables.tableStarGift.data.Values.All(g => g.Count > 0), "A hotel without boxes is left out.");
        Require("table_replay", Tables.tableReplay.datas.Count == 2, "There is one row for hotel 1 and one for the others.");
    }
}
