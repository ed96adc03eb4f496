/// <summary>What the chapters' quests count.</summary>
public static class ChapterManager
{
    /// <summary>Counts once what an old player had done before there were quests.</summary>
    public static void AddScoreForOldUser() { }
    public static void CountGemEarn(int numGem) { }
    public static void CountGemSpend(int numGem) { }
    public static void CountBoostUseNormal(string boostType) { }
    public static void CountWatchAds(WatchAdsPlace place) { }
    public static void CountBoostBuyNormal(string boostType, int quantity) { }
    public static void CountGpCleanRoom(int count, int hotelId) { }
    public static void GameWinEvent(int level, int hotelId, int coins, int likes, int smiles) { }
    public static void GameLoseEvent() { }
}
