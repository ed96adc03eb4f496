using GamePlay;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>After the last level of a hotel earlier ones come back for ever, and each can still be played.</summary>
static class ReplayRules
{
    /// <summary>Higher than anybody gets.</summary>
    const int Forever = 100_000;

    public static IEnumerable<string> Broken(ReplayLevelData cycle, IReadOnlyDictionary<int, LevelData> levels, int last)
    {
        int next = last + 1;
        foreach (var stage in cycle.stageData.OrderBy(static s => s.levelFrom))
        {
            if (stage.levelFrom > next) yield return $"No stage says how level {next} comes back.";
            next = Math.Max(next, stage.levelTo + 1);
        }
        if (next < Forever) yield return $"No stage says how level {next} comes back.";
        foreach (var (number, level) in levels.Where(l => l.Key >= cycle.startLevelData))
            if (cycle.stageData.Exists(s => level.time_data.timeInitCusMin < s.minusTimeInitCus
                || level.time_data.timeOrderRoom?.timeHappy <= s.minusTimeHappy
                || level.time_data.timeOrderFood?.timeHappy <= s.minusTimeHappy))
                yield return $"When level {number} comes back, guests have no time left.";
    }
}
