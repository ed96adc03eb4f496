namespace Lobbyhop.Pack.Checks;

sealed class EndlessRules : TableRules
{
    protected override void Check()
    {
        Require("table_endless", Enumerable.Range(1, 5).All(n => Tables.tableEndless.reward_me.ContainsKey("type_" + n)),
            "There are goals for all five ways of counting.");
        int ranges = Math.Max(Tables.tableEndless.reward_best.Count, Tables.tableEndless.reward_total.Count);
        Says("table_endless", Enumerable.Range(1, ranges).Select(n => $"Endless/txt_rank_{n}"));
        Require("table_second_chance", Tables.tableSecondChance.datas.OffersWithoutTime().Count > 0,
            "An offer without seconds is needed for endless runs.");
    }
}
