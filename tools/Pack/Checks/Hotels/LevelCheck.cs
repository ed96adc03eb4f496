using GamePlay;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>Every level can be played in its hotel, and won.</summary>
public sealed class LevelCheck : ICheck
{
    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        JsonUtils.IsStrict = true;
        var general = JsonUtils.DeserializeObject<GeneralData>(workshop.Content.ReadText("hotels/GeneralData.json")!)!;
        var replays = JsonUtils.DeserializeObject<List<ReplayLevelData>>(workshop.Content.ReadText("tables/table_replay.json")!)!;
        var map = JsonUtils.DeserializeObject<List<MapData>>(workshop.Content.ReadText("tables/table_map.json")!)!;
        var tulip = JsonUtils.DeserializeObject<TableEventTulip>(workshop.Content.ReadText("tables/table_event_tulip.json")!)!;
        foreach (var hotel in HotelSheet.All(workshop))
        {
            var onMap = map.Find(m => m.hotel_id == hotel.Number);
            int last = onMap?.total_level ?? tulip.stage_data.Values.Max(static s => s.level_to);
            var levels = new LevelRules(hotel, general, last);
            var problems = Read(workshop.Content, $"{hotel.Folder}/DataFile.json", last, levels.Broken).ToList();
            foreach (var problem in problems) yield return problem;
            // The event's hotel has neither repeated levels nor endless runs.
            if (onMap == null) continue;
            if (problems.Count == 0)
                foreach (string says in ReplayRules.Broken(replays[hotel.Number == 1 ? 0 : ^1],
                    LevelsOf(workshop.Content.ReadText($"{hotel.Folder}/DataFile.json")!), last))
                    yield return new("tables/table_replay.json", 1, $"Hotel {hotel.Number}: {says}");
            foreach (var problem in Read(workshop.Content, $"{hotel.Folder}/DataEndless.json", APIManager.GetMaxLevelEndless(),
                levels.BrokenInEndless)) yield return problem;
        }
    }

    static IEnumerable<ContentProblem> Read(Content content, string file, int last, Func<int, LevelData, IEnumerable<string>> broken)
    {
        if (content.ReadText(file) is not { } text) return [new(file, 1, "The file is missing.")];
        try
        {
            var problems = new List<ContentProblem>();
            var rows = JObject.Parse(text).Properties().ToDictionary(static p => p.Name, static p => ((IJsonLineInfo)p).LineNumber);
            var levels = LevelsOf(text);
            if (!levels.Keys.Order().SequenceEqual(Enumerable.Range(1, last))) problems.Add(new(file, 1, $"The levels are 1 to {last}."));
            foreach (var (number, level) in levels)
                problems.AddRange(broken(number, level)
                    .Select(says => new ContentProblem(file, rows[$"{number}"], $"Level {number}: {says}")));
            return problems;
        }
        catch (JsonException e) { return [JsonFault.In(file, e)]; }
    }

    static Dictionary<int, LevelData> LevelsOf(string text) => JsonUtils.DeserializeObject<Dictionary<int, LevelData>>(text)!;
}
