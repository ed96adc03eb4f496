// What the rest of the game reports, and which quests the map's bubble has still to show.
public static partial class DailyQuestManager
{
    public static void AddScoreCoin(int numCoin) => Count(IdQuestCoin, numCoin);
    public static void AddScoreWinLevel() => Count(IdQuestWin, 1);
    public static void AddScoreUpgrade() => Count(IdQuestUpgrade, 1);
    public static void AddScoreAds() => Count(IdQuestAds, 1);
    public static void AddScoreBoost() => Count(IdQuestBoost, 1);
    public static void AddScoreLike(int numLike) => Count(IdQuestLike, numLike);
    public static void AddScoreGem(int numGem) => Count(IdQuestGem, numGem);
    public static void AddScoreCheckOut(int numCus) => Count(IdQuestCheckOut, numCus);

    static void Count(int id, int amount)
    {
        if (!IsUnlocked) return;
        CheckDay();
        if (GetQuestModelById(id) is not { } quest) return;
        Saved.AddScoreTracking(id, amount);
        if (!IsOpen(quest) || (amount <= 0 && id != IdQuestCheckOut)) return;
        Saved.AddScore(id, amount);
        if (!state.Value.Advanced.Contains(quest)) state.Value.Advanced.Enqueue(quest);
        // The others advance in levels, and the map sorts when it starts.
        if (id is IdQuestUpgrade or IdQuestAds or IdQuestGem && GameUtils.InSceneMap()) SortListQuest();
    }

    static void AddScoreFinal()
    {
        if (!IsClaimed(questFinal)) Saved.AddScore(IdQuestFinal, 1);
        Saved.AddScoreTracking(IdQuestFinal, 1);
    }

    /// <summary>The next quest for the bubble, in the order they advanced; null when all were shown.</summary>
    public static DailyQuestModel? TakeAdvancedQuest() => state.Value.Advanced.TryDequeue(out var quest) ? quest : null;

    public static void ResetProcessAddScore() => state.Value.Advanced.Clear();
}
