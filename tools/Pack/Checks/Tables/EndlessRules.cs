/*
 * Checks that the endless mode has goals for type_1 to type_5, a text for each rank and a
 * second-chance offer without time.
 */
namespace Lobbyhop.Pack.Checks;

sealed class EndlessRules : TableRules
{
    protected override void Check()
    {
        foreach (string way in Enumerable.Range(1, 5).Select(n => "type_" + n))
            Require("table_endless", Tables.tableEndless.reward_me.ContainsKey(way), $"There are no goals for '{way}'.", "reward_me");
        // The longer list decides: with 3 and 5 rewards, texts 1 to 5 are needed.
        int ranges = Math.Max(Tables.tableEndless.reward_best.Count, Tables.tableEndless.reward_total.Count);
        Says("table_endless", Enumerable.Range(1, ranges).Select(n => $"Endless/txt_rank_{n}"));
        Require("table_second_chance", Tables.tableSecondChance.datas.OffersWithoutTime().Count > 0,
            "All offers hold seconds, which endless runs have no use for.");
    }
}
