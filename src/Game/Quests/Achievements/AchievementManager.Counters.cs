/*
 * Turns game events into achievement scores. Counts end in Add, which raises a score, or Set,
 * which replaces it; both save and then notify listeners. Some achievements are addressed by a
 * constant id, while those of a hotel are found with OfHotel and skipped if the hotel has none.
 * Servings are gathered during a level and reach the score when GameWinEvent is called. Several
 * counts also sort the list again, but only on the map.
 */
using GamePlay;

// What the rest of the game reports. Some counts go on to the daily quests, the chapters and the tournament.
public static partial class AchievementManager
{
    /// <summary>Servings in the running level, by the food's name.</summary>
    public static IReadOnlyDictionary<string, int> dicFoodServe => state.Value.Served;

    /// <summary>
    /// A food not served yet counts as 0, so its first serving stores 1.
    /// </summary>
    public static void AddFoodServe(string foodName) => state.Value.Served[foodName] = dicFoodServe.GetValueOrDefault(foodName) + 1;
    /// <summary>
    /// Has to run between levels, after GameWinEvent has read the servings; otherwise the next win
    /// would count the old ones again.
    /// </summary>
    public static void ResetCache() => state.Value.Served.Clear();

    public static void GameWinEvent(int numCoin, int numSmile)
    {
        CountEarnCoin(numCoin);
        CountAddSmileCus(numSmile);
        CountWinLevelArrow();
        CountWinLevelInRest();
        CountServeFood();
        DailyQuestManager.AddScoreWinLevel();
    }

    /// <summary>
    /// For the achievements, a loss touches only the win streak; the servings of the level are not
    /// added to any score.
    /// </summary>
    public static void GameLoseEvent()
    {
        CheckResetLevelWinArrow();
        EventHT.APIManager.ClearScore();
        EventHT.APIManager.CheckToGetLeaderBoard();
    }

    public static void CountAddSmileCus(int numSmile) => Add(IdSmiles, numSmile);
    public static void CountMinigamePlay() => Add(IdMiniGames);
    public static void CountUseBoostMinigame() => Add(IdMiniGameBoosters);
    public static void CountSpendRuby(int numRuby) => Add(IdRubies, numRuby);

    public static void CountUsingBoost(int numBoost)
    {
        Add(IdBoosters, numBoost);
        DailyQuestManager.AddScoreBoost();
    }

    public static void CountCleanRoom()
    {
        Add(IdCleanRooms);
        EventHT.APIManager.TrackCleanRoom();
    }

    public static void CountWatchAds()
    {
        Add(IdAds);
        SortOnMap();
        DailyQuestManager.AddScoreAds();
    }

    public static void AddSpendCoinUpgrade(int numCoin)
    {
        Add(IdUpgradeCoins, numCoin);
        SortOnMap();
        DailyQuestManager.AddScoreUpgrade();
    }

    public static void CountPurchase()
    {
        Add(IdPurchases);
        SortOnMap();
    }

    /// <param name="score">The number of outfits owned.</param>
    public static void SetScoreFashion(int score)
    {
        Set(IdOutfits, score);
        SortOnMap();
    }

    /// <summary>Counts the hotel's delivered items at the current step's level; the last step asks for each item's highest.</summary>
    public static void CheckUpgradeByHotel(int hotelId)
    {
        // The return on a complete achievement also protects the lookup below, as goals has no
        // entry at that step.
        if (OfHotel(AchievementType.CountUpgrade, hotelId) is not { } row || IsComplete(row)) return;
        int step = GetStep(row);
        UpgradeUtils.GetTotalUpgradeCountByLevel(hotelId, row.goals[step], out int atLevel, out _, checkTimeDeliver: true);
        // The score is the number of items at the level now asked for, not a running total. With
        // goals 1, 2 and 3, claiming the first step means recounting at level 2, so Claim calls
        // this method again.
        Set(row.id, step < row.goals.Count - 1 ? atLevel : UpgradeUtils.GetUpgradeMaxCount(hotelId, checkDeliveryTime: true));
        SortOnMap();
    }

    /// <summary>The hotels' levels were set from outside.</summary>
    public static void ForceSetAchievement()
    {
        foreach (var row in database.FindAll(row => row.type == AchievementType.CountWinLevel))
            Set(row.id, DataManager.Get().GetHotelLevel(row.hotelId));
    }

    static void CountEarnCoin(int numCoin)
    {
        Add(IdCoins, numCoin);
        DailyQuestManager.AddScoreCoin(numCoin);
    }

    static void CountWinLevelArrow() => Add(IdWinStreak);

    static void CountWinLevelInRest()
    {
        // The score becomes the number of the level just won; it is not a count of wins.
        if (OfHotel(AchievementType.CountWinLevel, GamePlayManager.currentHotel) is { } row) Set(row.id, GamePlayManager.currentLevel);
    }

    static void CountServeFood()
    {
        if (OfHotel(AchievementType.CountFood, GamePlayManager.currentHotel) is not { } row) return;
        EventHT.APIManager.TrackDrinkServe(dicFoodServe);
        ChapterManager.CountGpServeFoodInHotel(dicFoodServe);
        // Only foods in triggerFood count, and one that was not served adds 0. If the list holds
        // tea and juice, 3 teas and 2 cakes add 3.
        Add(row.id, row.triggerFood.Sum(dicFoodServe.GetValueOrDefault));
    }

    /// <summary>A loss keeps the steps that are reached but not claimed, and drops the wins toward the next one.</summary>
    static void CheckResetLevelWinArrow()
    {
        if (database.Find(row => row.id == IdWinStreak) is not { } streak) return;
        int kept = 0;
        // Each goal is the length of its own step, and claiming subtracts it from the score. With
        // goals 3, 5 and 7, nothing claimed and a score of 9, the loop keeps 3 + 5 = 8, since 15
        // would exceed 9, and one win is lost.
        foreach (int goal in streak.goals.Skip(GetStep(streak)))
        {
            if (kept + goal > GetScore(streak)) break;
            kept += goal;
        }
        Set(IdWinStreak, kept);
    }

    static AchievementData? OfHotel(AchievementType type, int hotelId) => database.Find(row => row.type == type && row.hotelId == hotelId);

    static void Add(int id, int amount = 1)
    {
        Saved.AddScore(id, amount);
        // Raised after saving, because listeners read the score back from the saved data.
        RaiseOnAchievementDataChangeEvent();
    }

    static void Set(int id, int score)
    {
        Saved.SetScore(id, score);
        RaiseOnAchievementDataChangeEvent();
    }

    static void SortOnMap()
    {
        // Sorting also picks the achievement to announce and refreshes the map's buttons. Away
        // from the map both wait for a later sort, though the score is already saved.
        if (GameUtils.InSceneMap()) SortListAchievement();
    }
}
