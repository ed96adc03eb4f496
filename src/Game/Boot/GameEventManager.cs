using GamePlay;

/// <summary>Makes the game forget one player's world when another one's data has taken its place.</summary>
public sealed class GameEventManager : SingletonPersistent<GameEventManager>
{
    /// <summary>The hotels are no longer those that this machine last saw: the newest one may have to be fetched.</summary>
    public bool chooseServerData { get; private set; }

    public void SetChooseData() => chooseServerData = true;
    public void ResetVari() => chooseServerData = false;

    protected override void OnRegister()
    {
        EventManager.Subscribe<ServerChooseDataEvent>(this, OnServerChooseData);
        EventManager.Subscribe<ServerLogoutEvent>(this, OnServerLogout);
        EventManager.Subscribe<ServerLoginEvent>(this, OnServerLogin);
    }

    /// <summary>The tables are loaded before the server's time is known, so their request for the rounds was not sent.</summary>
    void OnServerLogin(ServerLoginEvent login) => StageEvents.Fetch();

    void OnServerChooseData(ServerChooseDataEvent choice)
    {
        if (choice.chooseLocal) return;
        ForgetWorld();
        chooseServerData = true;
        var common = DataManager.Get().common;
        if (common.AddQuestScoreForOldUser != 0) return;
        ChapterManager.AddScoreForOldUser();
        common.AddQuestScoreForOldUser = 1;
    }

    void OnServerLogout(ServerLogoutEvent logout)
    {
        ForgetWorld();
        chooseServerData = false;
    }

    /// <summary>Ends what is running and loads the map, because the saved game is about to be replaced.</summary>
    public static void LeaveScene()
    {
        if (GameUtils.InSceneGamePlay())
        {
            TutorialController.Instance?.OnChooseServer();
            GamePlayManager.Instance?.UnPause();
            GamePlayManager.Instance?.RefreshLevel();
        }
        TutorialMapManager.Instance.ResetAll();
        MiniGameController.Instance.QuitGameSyncData();
        PopupManager.Instance.ClearCanvas();
        // The villa has put the hotel's sounds away.
        AudioManager.Instance.SetPreviousHotelPlayMapToDefault();
        GameSceneManager.Instance.LoadScene(SCENE_NAME.MAP);
        TopBarManager.Instance.HideTopBar();
    }

    static void ForgetWorld()
    {
        GamePlayManager.currentHotel = HotelDataManager.GetNewestMapDataCanPlay().hotel_id;
        GamePlayManager.Instance?.CleanEveryThing();
        GamePlayDataManager.Instance.ParseLevelData();
        UpgradeManager.ResetCountLose();
        StageEvents.Clear();
        EventPopupManager.Instance.ResetAll();
        EventPopupManager.Instance.FetchEventPopupData();
    }
}
