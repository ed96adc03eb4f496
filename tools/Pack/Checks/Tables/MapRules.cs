namespace Lobbyhop.Pack.Checks;

sealed class MapRules : TableRules
{
    protected override void Check()
    {
        Require("table_map", Hotels.FirstOrDefault() == 1 && Hotels.Distinct().Count() == Hotels.Count,
            "Hotel 1 comes first, and each hotel once.");
        Says("table_map", Hotels.Select(h => "hotel" + h));
        Require("table_bundle_gameplay", Hotels.All(h => Tables.tableBundleGamePlay.configs.Any(p => p.hotel_id == h)),
            "Every hotel has a package.");
        Says("table_language", Tables.tableLanguage.configs.Select(l => l.display));
        var speeches = Tables.tableTutorialMap.configs.SelectMany(c => c.steps).Where(s => s.show_bubble == 1);
        Says("table_tutorial_map", speeches.Select(s => "Tutorial/" + s.key_multi));
    }
}
