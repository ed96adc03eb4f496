namespace Lobbyhop.LocalServices;

/// <summary>How many rivals a leaderboard has, and between which limits their habits lie.</summary>
sealed record RivalField(int Count, double FewestPlaysPerDay, double MostPlaysPerDay, double LowestSkill, double HighestSkill)
{
    /// <summary>
    /// The same rivals for the same seed. Their plays per day are spread evenly on a logarithmic scale, so every field is
    /// about as hard as every other: many casual players and a few keen ones.
    /// </summary>
    public Rival[] Draw(Roster roster, int seed)
    {
        var random = new Random(seed);
        var players = roster.Pick(Count, random);
        return [.. players.Select((player, place) => new Rival(
            player.Id,
            FewestPlaysPerDay * Math.Pow(MostPlaysPerDay / FewestPlaysPerDay, (place + .5) / players.Length),
            double.Lerp(LowestSkill, HighestSkill, random.NextDouble()),
            random.Next()))];
    }
}
