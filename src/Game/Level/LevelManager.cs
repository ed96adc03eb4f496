namespace GamePlay;

/// <summary>Writes down how levels of the map ended, and tells everybody who counts them.</summary>
public static class LevelManager
{
    public static void OnGameWin(int regionId, int hotelId, int levelId)
    {
        DataManager.Get().GetDataHotel(hotelId).Level = levelId;
        UpgradeManager.ResetCountLose();
        BundleGamePlayManager.CheckAutoDownLoad();
        StarGiftManager.AddStar(hotelId);
        UISupport.CountPlayRate();
        PiggyBankManager.AddAmount(GamePlayManager.Instance is { currentLevelData.is_hard: 1 });
        Fashion.UIBuyFashion.OnGameWin();
        MiniGamePromote.CountWinLevel();
    }

    public static void OnGameLose(int regionId, int hotelId, int levelId)
    {
        GamePlayManager.Instance?.ChargeLife();
        UpgradeManager.CountLoseTime();
        BundleGamePlayManager.CheckAutoDownLoad();
        MiniGamePromote.CountLoseLevel();
    }

    /// <summary>The level that the hotel's Play button starts.</summary>
    public static int GetNextLevelPlay(int hotelId) =>
        HotelDataManager.GetMapDataById(hotelId) == null ? 1 : DataManager.Get().GetHotelLevel(hotelId) + 1;
}
