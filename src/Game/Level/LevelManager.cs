namespace GamePlay;

/// <summary>Writes down how levels ended.</summary>
public static class LevelManager
{
    public static void OnGameWin(int regionId, int hotelId, int level) { }
    public static void OnGameLose(int regionId, int hotelId, int level) { }
}
