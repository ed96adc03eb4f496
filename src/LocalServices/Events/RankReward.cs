using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>What the positions of a tournament group earn, both ends included.</summary>
sealed record RankReward(int From, int To, JArray Rewards);
