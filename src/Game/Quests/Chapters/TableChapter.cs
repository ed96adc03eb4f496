/// <summary>
/// Searches the quests of the chapters in table order; the first with the id wins, and an unknown
/// id gives null.
/// </summary>
public sealed class TableChapter
{
    public List<ChapterData> configs = [];

    public IEnumerable<QuestItem> Quests => configs.SelectMany(chapter => chapter.list_quest);

    public QuestItem? GetQuestConfigById(int questId) => Quests.FirstOrDefault(quest => quest.quest_id == questId);
}
