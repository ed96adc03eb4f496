namespace GamePlay;

/// <summary>Writes down how levels ended.</summary>
public static class LevelManager
{
    public static void OnGameWin(int regionId, int hotelId, int level) { }
    public static void OnGameLose(int regionId, int hotelId, int level) { }

    /// <summary>The level that the hotel's Play button starts.</summary>
    public static int GetNextLevelPlay(int hotelId) =>
        HotelDataManager.GetMapDataById(hotelId) == null ? 1 : DataManager.Get().GetHotelLevel(hotelId) + 1;
}
