/// <summary>What the achievements count.</summary>
public static class AchievementManager
{
    /// <summary>
    /// The methods here have empty bodies, so calling them changes nothing.
    /// </summary>
    public static void CountUsingBoost(int numBoost) { }
    public static void AddSpendCoinUpgrade(int numCoin) { }
    public static void CountWatchAds() { }
}
