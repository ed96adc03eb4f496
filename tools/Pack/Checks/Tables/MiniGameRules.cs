/*
 * Checks the mini-games, their boosters and the shop that sells for rubies. Booster cards get a
 * second look: BoosterMadeOf finds the row of the finished booster, so that the two prices can be
 * compared.
 */
namespace Lobbyhop.Pack.Checks;

sealed class MiniGameRules : TableRules
{
    protected override void Check()
    {
        var shop = Tables.tableShopMiniGame;
        Require("table_shop_mini_game", shop.convert_ratio > 0, "A gem brings no rubies.", "convert_ratio");
        Each("table_shop_mini_game", "shop_data", shop.shop_data, r => r.IsSoldKind ? null : $"The shop cannot grant a '{r.type}'.");
        // Both sides are multiplied out to avoid a division. With 4 cards to a booster, 5 cards
        // for 10 and one booster for 6, 10 * 4 * 1 = 40 is above 6 * 5 = 30, which is a fault.
        Each("table_shop_mini_game", "shop_data", shop.shop_data, r => BoosterMadeOf(r) is { } booster
            && r.cost * Tables.tableGlobal.numCardConvertToBoost * booster.number > booster.cost * r.number
            ? $"The cards for a '{booster.type}' cost more than the booster." : null);
        Says("table_shop_mini_game", shop.shop_data.Select(r => r.key_name));
        Each("table_mini_game", "", Tables.tableMiniGame.config, g =>
            NoText("MiniGame/name_" + g.game_id) ?? NoPicture("game_" + g.game_id));
        Each("table_mini_game", "", Tables.tableMiniGame.config, g => PackageOf(g.bundle_download) is var unpacked
            && g.download_path != unpacked ? $"The download_path is not {unpacked}, where the game is unpacked." : null);
        Shows("table_minigame_booster", Tables.tableMiniGameBooster.datas.Select(b => b.img));
        Says("table_minigame_booster", Tables.tableMiniGameBooster.datas.SelectMany(b => new[] { b.name, b.des }));
    }

    /// <summary>
    /// A path_save of "games" and a file_name of "run.zip" give "games/run".
    /// </summary>
    static string PackageOf(ModelDownload file) => $"{file.path_save}/{Path.GetFileNameWithoutExtension(file.file_name)}";

    /// <summary>The row that sells the booster itself, for a row that sells its cards.</summary>
    ShopMiniGameModel? BoosterMadeOf(ShopMiniGameModel cards)
    {
        // The two lists belong together by position: the card type at place 2 of the first turns
        // into the booster type at place 2 of the second. A row that is no card, or whose booster
        // is not sold, gives null.
        int kind = Tables.tableGlobal.listRewardConvert.IndexOf((int)cards.type);
        return kind < 0 ? null : Tables.tableShopMiniGame.shop_data.Find(r => (int)r.type == Tables.tableGlobal.listRewardConvertTo[kind]);
    }
}
