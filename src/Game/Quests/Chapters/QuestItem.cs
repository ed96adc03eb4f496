/// <summary>
/// Ties a quest's id and chapter to what it counts, its rewards and where its "Go" button leads.
/// </summary>
public sealed class QuestItem
{
    public int quest_id;
    public int chapter_id;
    public ConfigCount config_count = new();

    /// <summary>Only the first is given.</summary>
    public List<GameRewardItem> reward_quest = [];
    /// <summary>
    /// Left unset this is 0, which no GoActionChapter names, since they start at 1.
    /// </summary>
    public GoActionChapter go_action;
    public List<GoButtonActionData> go_action_data = [];
}
