/*
 * Checks that the hotels on the map have their texts, packages and map layouts, that the languages
 * have their folders, and that the map tutorials name things that exist. CheckTutorialNames comes
 * last and gets the steps of all tutorials as one list; it looks up actions first and targets
 * second, because only the targets depend on the layouts being readable.
 */
namespace Lobbyhop.Pack.Checks;

sealed class MapRules : TableRules
{
    protected override void Check()
    {
        // An empty map gives 0 here and so fails as well.
        Require("table_map", Hotels.FirstOrDefault() == 1, "The first hotel is not hotel 1.");
        AllDiffer("table_map", "", Hotels, hotel => hotel);
        Each("table_map", "", Hotels, hotel => NoText("hotel" + hotel));
        Each("table_map", "", Hotels, hotel => Tables.tableBundleGamePlay.configs.Exists(p => p.hotel_id == hotel)
            ? null : $"Hotel {hotel} has no package in table_bundle_gameplay.json.");
        // A row in the table is not enough, since the layout it names must exist under Maps too.
        Each("table_map", "", Hotels, hotel => Tables.tableBundleUi.mapBg.Exists(m =>
            m.hotelId == hotel && Workshop.Stage.Layouts.Has("Maps/" + m.bundleName))
            ? null : $"Hotel {hotel} has no map in table_bundle_ui.json.");
        Says("table_language", Tables.tableLanguage.configs.Select(l => l.display));
        // Without loaded texts the comparison is null == false, which is not true, so no language
        // is reported.
        Each("table_language", "", Tables.tableLanguage.configs, l =>
            Workshop.Texts?.ContainsKey(l.name) == false ? $"There is no folder texts/{l.name}." : null);
        foreach (var (index, tutorial) in Tables.tableTutorialMap.configs.Index())
            Each("table_tutorial_map", $"[{index}].steps", tutorial.steps, s =>
                s.show_bubble == 1 ? NoText("Tutorial/" + s.key_multi) : null);
        CheckTutorialNames(Tables.tableTutorialMap.configs.SelectMany(tutorial => tutorial.steps).ToList());
    }

    void CheckTutorialNames(List<TutorialStep> steps)
    {
        // An empty name is an unused place in the step and asks for nothing.
        var actions = steps.SelectMany(s => new[] { s.action_name, s.action_name2, s.action_name3 }).Where(name => name != "");
        foreach (string unknown in actions.Where(name => TutorialActions.GetActionStep(name) == null))
            Require("table_tutorial_map", false, $"There is no action '{unknown}'.", unknown);

        // A layout that cannot be made tells no names, and rows of lists get theirs from the code.
        if (Workshop.Layouts.Any(layout => layout.Problems.Count > 0)) return;
        var targets = steps.SelectMany(s => new[] { s.obj_focus, s.obj_focus2, s.obj_focus3 }).Where(name => name != "");
        var known = Workshop.Layouts.SelectMany(layout => layout.Names).Where(thing => thing.Kind == "tutorial target")
            .Select(thing => thing.Name).Concat(UnusedTextCheck.WordsOfCode(typeof(TutorialGetPosition)));
        // Except drops duplicates, so a target that several steps misspell is reported once.
        foreach (string unknown in targets.Except(known))
            Require("table_tutorial_map", false, $"No TutorialGetPosition is called '{unknown}'.", unknown);
    }
}
