/*
 * Runs the level rules over each hotel whose house has no problems. The map, or the tulip event
 * for a hotel that is not on it, tells how many levels there must be. Read then compares the
 * numbers in a level file with that range and hands each level to a rule of LevelRules. Hotels on
 * the map are also checked for replays and endless stages.
 */
using GamePlay;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>Every level can be played in its hotel, and won.</summary>
public sealed class LevelCheck : ICheck
{
    const string Replays = "tables/table_replay.json";

    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        var general = workshop.Read<GeneralData>("hotels/GeneralData.json");
        var replays = workshop.Read<List<ReplayLevelData>>(Replays);
        var map = workshop.Read<List<MapData>>("tables/table_map.json");
        var tulip = workshop.Read<TableEventTulip>("tables/table_event_tulip.json");
        foreach (var hotel in HotelSheet.All(workshop))
        {
            // What a broken house cannot do is no fault of its levels.
            if (HotelCheck.Problems(hotel, workshop).Count > 0) continue;
            var onMap = map.Find(m => m.hotel_id == hotel.Number);
            // Event stages that end at levels 10, 20 and 35 make 35 the last one.
            int last = onMap?.total_level ?? tulip.stage_data.Values.Max(static s => s.level_to);
            var levels = new LevelRules(hotel, general, last);
            // The list is kept because its count decides below whether the replays are looked at.
            var problems = Read(workshop, $"{hotel.Folder}/DataFile.json", last, levels.Broken).ToList();
            foreach (var problem in problems) yield return problem;
            // The event's hotel has neither repeated levels nor endless runs.
            if (onMap == null) continue;
            // Hotel 1 has the first cycle and the others share the last one: with three entries,
            // hotel 4 is judged by [2].
            var (cycle, place) = hotel.Number == 1 ? (replays[0], "[0]") : (replays[^1], $"[{replays.Count - 1}]");
            // ReplayRules works on the same levels, so it waits until their file has no problems
            // of its own.
            if (problems.Count == 0)
                foreach (string says in ReplayRules.Broken(cycle, LevelsOf(workshop, $"{hotel.Folder}/DataFile.json"), last))
                    yield return new(Replays, workshop.LineOf(Replays, place), $"Hotel {hotel.Number}: {says}");
            foreach (var problem in Read(workshop, $"{hotel.Folder}/DataEndless.json", APIManager.GetMaxLevelEndless(),
                levels.BrokenInEndless)) yield return problem;
        }
    }

    static IEnumerable<ContentProblem> Read(Workshop workshop, string file, int last, Func<int, LevelData, IEnumerable<string>> broken)
    {
        var levels = LevelsOf(workshop, file);
        var all = Enumerable.Range(1, last).ToList();
        // With 30 as the last level and a file that holds 1 to 29 and 31, level 30 is missing and
        // 31 is never played.
        foreach (int missing in all.Except(levels.Keys)) yield return new(file, 1, $"Level {missing} is missing.");
        foreach (int number in levels.Keys.Except(all))
            yield return new(file, workshop.LineOf(file, $"{number}"), $"Level {number} is never played; the last one is {last}.");
        // Levels beyond the last one are checked as well.
        foreach (var (number, level) in levels)
            foreach (string says in broken(number, level))
                yield return new(file, workshop.LineOf(file, $"{number}"), $"Level {number}: {says}");
    }

    static Dictionary<int, LevelData> LevelsOf(Workshop workshop, string file) => workshop.Read<Dictionary<int, LevelData>>(file);
}
