namespace EventEndless;

/// <summary>A player on a leaderboard.</summary>
public sealed class ItemLeaderData
{
    public int user_id;

    /// <summary>From 1; 0 for a player who is not ranked.</summary>
    public int rank_id;
    public int score;
}
