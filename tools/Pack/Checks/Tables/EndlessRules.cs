namespace Lobbyhop.Pack.Checks;

sealed class EndlessRules : TableRules
{
    protected override void Check()
    {
        Require("table_endless", Enumerable.Range(1, 5).All(n => Tables.tableEndless.reward_me.ContainsKey("type_" + n)),
            "There are goals for all five ways of counting.");
    }
}
