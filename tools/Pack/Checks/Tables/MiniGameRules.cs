namespace Lobbyhop.Pack.Checks;

sealed class MiniGameRules : TableRules
{
    protected override void Check()
    {
        Require("table_shop_mini_game", Tables.tableShopMiniGame.convert_ratio > 0, "A gem is worth some rubies.");
        Require("table_shop_mini_game", Tables.tableShopMiniGame.shop_data.TrueForAll(r => r.IsSoldKind), "A row would grant nothing.");
        Says("table_mini_game", Tables.tableMiniGame.config.Select(g => "MiniGame/name_" + g.game_id));
        Shows("table_mini_game", Tables.tableMiniGame.config.Select(g => "game_" + g.game_id));
        Says("table_shop_mini_game", Tables.tableShopMiniGame.shop_data.Select(r => r.key_name));
        Shows("table_minigame_booster", Tables.tableMiniGameBooster.datas.Select(b => b.img));
        Says("table_minigame_booster", Tables.tableMiniGameBooster.datas.SelectMany(b => new[] { b.name, b.des }));
    }
}
