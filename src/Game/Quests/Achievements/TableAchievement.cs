/// <summary>
/// Holds the achievement rows in a list that starts out empty.
/// </summary>
public sealed class TableAchievement
{
    public List<AchievementData> configs = [];
}
