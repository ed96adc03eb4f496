/// <summary>Progress of the chapters' quests, by quest id.</summary>
public sealed class DataChapter() : DataById<QuestData>("chapter")
{
    protected override QuestData Empty(int id) => new();

    public QuestData GetQuestDataById(int questId) => GetModel(questId);

    /// <param name="forceUpdate">Sets the score instead of adding to it.</param>
    public void AddScoreForQuest(int questId, int score, bool forceUpdate)
    {
        Change(questId, quest => quest.cs = forceUpdate ? score : quest.cs + score);
        ChapterManager.RaiseOnChapterDataChangeEvent();
    }

    public void SetClaimQuest(int questId, int icl) => Change(questId, quest => quest.icl = icl);
}
