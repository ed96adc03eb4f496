namespace EventEndless;

/// <summary>The player's standing in one round.</summary>
public sealed class MeData
{
    /// <summary>Where the runs are played; -1 or 0 while none is chosen.</summary>
    public int hotel_id;
    public int best_rank, total_rank;
    public int best_score, total_score;

    /// <summary>How many personal goals are claimed.</summary>
    public int level_me;
}
