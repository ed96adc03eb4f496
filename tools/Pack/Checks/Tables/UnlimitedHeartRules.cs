using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack.Checks;

/// <summary>A grant of unlimited hearts is cut to the cap while such time is running, so no reward may promise more.</summary>
sealed class UnlimitedHeartRules : TableRules
{
    static readonly string[] foldersWithRewards = ["tables", "decoration", "games", "server/data"];

    protected override void Check()
    {
        foreach (string path in foldersWithRewards.SelectMany(Workshop.Content.List).Where(path => path.EndsWith(".json")))
            foreach (var entry in ObjectsIn(path))
                if (Enum.TryParse($"{entry["type"]}", out RewardType type) && CapOf(type) is var (setting, cap)
                    && long.TryParse($"{entry["number"]}", out long seconds))
                    Require(path, seconds <= cap, $"{seconds} seconds of {type} are more than {setting} in table_global.json.", entry.Path);
    }

    (string Setting, int Seconds)? CapOf(RewardType type) => type switch
    {
        RewardType.InfiniteLives or RewardType.HEART_WT => (nameof(TableGlobal.heartUnlimitMax), Tables.tableGlobal.heartUnlimitMax),
        RewardType.HEART_TULIP => (nameof(TableGlobal.heartUnlimitMaxTulip), Tables.tableGlobal.heartUnlimitMaxTulip),
        _ => null,
    };

    IEnumerable<JObject> ObjectsIn(string path)
    {
        try
        {
            return (JToken.Parse(Workshop.Content.ReadText(path)!) as JContainer)?.Descendants().OfType<JObject>() ?? [];
        }
        catch (JsonException)
        {
            // Whatever reads the file says where it is broken.
            return [];
        }
    }
}
