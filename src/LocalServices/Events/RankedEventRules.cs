using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The content of an event with a leaderboard. Only the tournament has its rewards here.</summary>
sealed record RankedEventRules(Schedule Schedule, RoundKind[] Kinds, RivalField Rivals)
{
    public JArray JoinReward { get; init; } = [];
    public RankReward[] RankRewards { get; init; } = [];

    public RoundKind KindOf(Round round) => Kinds[round.Id % Kinds.Length];
}
