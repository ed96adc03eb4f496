/// <summary>Today's progress of one daily quest. The members are named as stored.</summary>
public sealed class DailyQuestData
{
    public int id;
    public int score;

    /// <summary>All that was counted today, also beyond the goal.</summary>
    public int scoreTracking;
    public int claim;
}
