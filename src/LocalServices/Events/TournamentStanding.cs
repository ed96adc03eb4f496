namespace Lobbyhop.LocalServices;

/// <summary>A player's result in one tournament.</summary>
sealed record TournamentStanding
{
    public int Score { get; init; }
    public int Wins { get; init; }

    /// <summary>Null until the player has joined a group.</summary>
    public DateTime? JoinedAt { get; init; }

    /// <summary>The points per level that the player's group was matched to.</summary>
    public double Pace { get; init; }
}
