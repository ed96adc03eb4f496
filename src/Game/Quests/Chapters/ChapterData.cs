/// <summary>
/// Describes one chapter by its id, its quests and its chest's rewards.
/// </summary>
public sealed class ChapterData
{
    public int chapter_id;
    public List<QuestItem> list_quest = [];
    public List<GameRewardItem> reward_chapter = [];
}
