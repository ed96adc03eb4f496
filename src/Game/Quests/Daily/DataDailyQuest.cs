/// <summary>Today's progress of the daily quests, by their ids.</summary>
public sealed class DataDailyQuest() : DataById<DailyQuestData>("daily_quest")
{
    /// <summary>
    /// The record carries its own id, so it is set before the first change is stored.
    /// </summary>
    protected override DailyQuestData Empty(int id) => new() { id = id };

    public void AddScore(int taskId, int score) => Change(taskId, quest => quest.score += score);
    public void AddScoreTracking(int taskId, int score) => Change(taskId, quest => quest.scoreTracking += score);
    /// <summary>
    /// IsClaimed tests for exactly 1.
    /// </summary>
    public void SetClaim(int taskId) => Change(taskId, static quest => quest.claim = 1);

    public void ClearModel(int taskId)
    {
        // A quest without a record has nothing to delete, so the daily reset saves and reports
        // only those that had one.
        if (!Record.Remove(taskId)) return;
        SaveRecord();
        DataSyncUtils.AddDeletedKey(objectStorageKey, taskId.ToString());
    }
}
