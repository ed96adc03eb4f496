namespace Lobbyhop.LocalServices;

/// <summary>How many rivals a leaderboard has, and between which limits their habits lie.</summary>
/// <param name="Lead">
/// How much more skill the keenest rival has than the second, and the second than all others. Otherwise the first three often reach
/// the same score where a run brings few points. 0: everybody's skill is drawn.
/// </param>
sealed record RivalField(
    int Count, double FewestPlaysPerDay, double MostPlaysPerDay, double LowestSkill, double HighestSkill, double Lead = 0)
{
    /// <summary>
    /// The same rivals for the same seed. Their plays per day are spread evenly on a logarithmic scale, so every field is
    /// about as hard as every other: many casual players and a few keen ones.
    /// </summary>
    public Rival[] Draw(Roster roster, int seed)
    {
        var players = roster.Pick(Count, new Random(seed));
        // Separate from the picking, so that a further made-up player changes nobody's strength in a running round.
        var random = new Random(~seed);
        return [.. players.Select((player, place) => new Rival(
            player.Id,
            FewestPlaysPerDay * Math.Pow(MostPlaysPerDay / FewestPlaysPerDay, (place + .5) / players.Length),
            DrawSkill(players.Length - place, random),
            random.Next()))];
    }

    /// <param name="keenness">1 for the keenest rival.</param>
    double DrawSkill(int keenness, Random random)
    {
        double drawn = double.Lerp(LowestSkill, HighestSkill - 2 * Lead, random.NextDouble());
        return Lead > 0 && keenness <= 2 ? HighestSkill - (keenness - 1) * Lead : drawn;
    }
}
