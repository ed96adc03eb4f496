namespace EventHT;

/// <summary>One tournament.</summary>
public sealed class EventModel : EventRecord
{
    public EventCountType count_by;

    /// <summary>The score at which the player may join a group.</summary>
    public int join_require;

    /// <summary>The gift for joining, as JSON.</summary>
    public string join_reward = "";

    public List<GameRewardItem> GetRewardUnlock() => GameUtils.GetRewardFromServer(join_reward);
}
