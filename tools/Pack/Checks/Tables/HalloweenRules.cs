namespace Lobbyhop.Pack.Checks;

sealed class HalloweenRules : TableRules
{
    protected override void Check()
    {
        var config = Tables.tableHalloween.halloweenConfig;
        Require("table_halloween", config.stages.All(s => s.tileReward.Count == s.numTile && Pumpkins(s) >= s.pumpkinRequired),
            "A board has all its tiles, and enough pumpkins.");
        var tiles = config.stages.SelectMany(s => s.tileReward.Index());
        Require("table_halloween", tiles.All(t => t.Item.tileId == t.Index + 1 && t.Item.reward.Count == 1),
            "The tiles are 1, 2, 3 ..., each with one reward.");
        Require("table_halloween", config.iapPacks.Count == 2, "The candy shop sells two packs.");
        Sells("table_halloween", config.iapPacks.Select(p => p.productId));

        static int Pumpkins(EventHalloween.StageData stage) =>
            stage.tileReward.SelectMany(r => r.reward).Where(r => r.type == RewardType.Pumpkin).Sum(r => r.number);
    }
}
