/// <summary>What the achievements count.</summary>
public static class AchievementManager
{
    public static IReadOnlyDictionary<string, int> dicFoodServe { get; } = new Dictionary<string, int>();

    /// <summary>The levels were set from outside.</summary>
    public static void ForceSetAchievement() { }
    public static void CountUsingBoost(int numBoost) { }
    public static void AddSpendCoinUpgrade(int numCoin) { }
    public static void CountWatchAds() { }
    public static void CountPurchase() { }
    public static void AddFoodServe(string nameCode) { }
    public static void CountCleanRoom(int count) { }

    /// <summary>What one level has counted.</summary>
    public static void ResetCache() { }
    public static void GameWinEvent(int coins, int smiles) { }
    public static void GameLoseEvent() { }
}
