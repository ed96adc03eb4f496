namespace EventHT;

/// <summary>A player of the group.</summary>
public sealed record ItemLeaderData
{
    public int user_id;
    public int score;

    /// <summary>Which reward box the position earns, from 1; 0 for none.</summary>
    public int group_id;
    public List<GameRewardItem> reward_gift = [];

    public bool IsMe => user_id == DataLoginUtils.SyncUserId;
}
