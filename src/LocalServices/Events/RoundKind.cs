namespace Lobbyhop.LocalServices;

/// <summary>What a round counts. An event takes its kinds in turn.</summary>
/// <param name="CountBy">The number that the game knows it by.</param>
/// <param name="TypicalPoints">What one level or run brings a typical player.</param>
/// <param name="JoinRequire">For tournaments: the score at which a player may join a group.</param>
sealed record RoundKind(int CountBy, double TypicalPoints, int JoinRequire)
{
    /// <summary>For the endless challenge: the typical points from hotel 2 on. The last entry holds for all further hotels.</summary>
    public double[] LaterHotels { get; init; } = [];

    public double TypicalPointsIn(int hotel) => LaterHotels.Take(Math.Max(hotel, 1) - 1).LastOrDefault(TypicalPoints);
}
