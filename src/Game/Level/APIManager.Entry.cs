namespace GamePlay;

// Into a level, and whether its hotel is here at all.
public static partial class APIManager
{
    static DataDownLoad Versions => DataManager.Get().download;
    /// <summary>Where the version of its package is kept.</summary>
    public static string KeyOf(int hotelId) => "bundle_hot" + hotelId;

    /// <summary>A package is here. Hotel 1 comes with the game, so only a newer one counts.</summary>
    public static bool CheckHotelIsDownloaded(int hotelId) =>
        Versions.GetInt(KeyOf(hotelId)) >= (hotelId == 1 ? DownloadDefine.DefaultVersion : 1);

    public static void DeleteKeyHotelDownloaded(int hotelId) => Versions.SetInt(KeyOf(hotelId), 0);
    public static void SetModeGameplay(LevelModeType mode) => GamePlayManager.currentMode = mode;

    /// <summary>Without its level file a level has no goal and would be won at once.</summary>
    public static bool RefusesLevel()
    {
        if (GamePlayDataManager.Instance.HasLevels) return false;
        ReportUnreadableLevel();
        return true;
    }

    /// <summary>Tells the player, and has the hotel's package downloaded again.</summary>
    public static void ReportUnreadableLevel()
    {
        DeleteKeyHotelDownloaded(GamePlayManager.currentHotel);
        UIUtils.Notice("level_unreadable");
    }

    /// <summary>The caller has chosen hotel, mode and boosters.</summary>
    public static void LoadToGameplay(int level)
    {
        GamePlayManager.currentLevel = level;
        var play = GamePlayManager.Instance!;
        GameSceneManager.Instance.LoadScene(SCENE_NAME.GAMEPLAY, allowSceneActivation: false, play.StartLevel, _ => play.SetUpLevel());
        play.AllowActiveSceneDelay();
    }

    /// <summary>A new player's first steps lead straight into the first level.</summary>
    public static void LoadToGameplayFirstTime()
    {
        GamePlayManager.currentHotel = 1;
        ResourceManager.Instance.LoadAudioGameplay();
        GamePlayDataManager.Instance.ParseLevelData();
        if (RefusesLevel()) return;
        BoostManager.CheckUsingInfiniteBoost();
        LoadToGameplay(1);
    }

    /// <summary>For a booster that the player has used up; the level waits meanwhile.</summary>
    public static void OpenPopupBuyBoost(BoostType type)
    {
        var play = GamePlayManager.Instance!;
        play.PauseGame(isShowUI: false);
        PopupManager.Instance.OpenPopup<BuyBoostController>(UIConstants.UIBuyBoost, popup => popup.Init(type), hideCallBack: play.UnPause);
    }
}
