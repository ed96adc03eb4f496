/// <summary>What the daily quests count.</summary>
public static class DailyQuestManager
{
    public static void AddScoreGem(int numGem) { }
    public static void AddScoreLike(int numLike) { }
    public static void AddScoreCheckOut(int numGuests) { }

    public static void CheckResetNewDay() { }
}
