namespace EventWT;

/// <summary>One slot of the track, as it is saved: its level, and 1 for each reward that was claimed.</summary>
public sealed class LevelPlayData
{
    public int hotelId, level;
    public int claimFree, claimVip;
}
