namespace Lobbyhop.Pack.Checks;

sealed class MapRules : TableRules
{
    protected override void Check()
    {
        Require("table_map", Hotels.FirstOrDefault() == 1, "The first hotel is not hotel 1.");
        AllDiffer("table_map", "", Hotels, hotel => hotel);
        Each("table_map", "", Hotels, hotel => NoText("hotel" + hotel));
        Each("table_map", "", Hotels, hotel => Tables.tableBundleGamePlay.configs.Exists(p => p.hotel_id == hotel)
            ? null : $"Hotel {hotel} has no package in table_bundle_gameplay.json.");
        Says("table_language", Tables.tableLanguage.configs.Select(l => l.display));
        foreach (var (index, tutorial) in Tables.tableTutorialMap.configs.Index())
            Each("table_tutorial_map", $"[{index}].steps", tutorial.steps, s =>
                s.show_bubble == 1 ? NoText("Tutorial/" + s.key_multi) : null);
    }
}
