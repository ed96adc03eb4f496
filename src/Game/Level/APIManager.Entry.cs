namespace GamePlay;

// Into a level, and whether its hotel is here at all.
public static partial class APIManager
{
    static DataDownLoad Versions => DataManager.Get().download;
    static string KeyOf(int hotelId) => "bundle_hot" + hotelId;

    /// <summary>A package is here. Hotel 1 comes with the game, so only a newer one counts.</summary>
    public static bool CheckHotelIsDownloaded(int hotelId) =>
        Versions.GetInt(KeyOf(hotelId)) >= (hotelId == 1 ? DownloadDefine.DefaultVersion : 1);

    public static void DeleteKeyHotelDownloaded(int hotelId) => Versions.SetInt(KeyOf(hotelId), 0);
    public static void SetModeGameplay(LevelModeType mode) => GamePlayManager.currentMode = mode;
}
