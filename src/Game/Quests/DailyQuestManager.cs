/// <summary>What the daily quests count.</summary>
public static class DailyQuestManager
{
    public static void AddScoreGem(int numGem) { }
}
