/// <summary>Resets what other features cache when the account, the scene or the network changes.</summary>
public sealed class SupportListener : SingletonPersistent<SupportListener>
{
    protected override void OnRegister()
    {
        InternetManager.Instance.onNetWorkStateEvent += OnNetworkState;
        Stage.Scenes.Loaded += OnSceneLoaded;
        this.ListenUntilDestroyed<UpgradeItemEvent>(OnUpgrade);
        this.ListenUntilDestroyed<ServerLoginEvent>(OnLogin);
        this.ListenUntilDestroyed<ServerChooseDataEvent>(OnChooseData);
        this.ListenUntilDestroyed<ServerLogoutEvent>(OnLogout);
    }

    /// <summary>
    /// Other network states are ignored; only NetVerified runs the name check.
    /// </summary>
    static void OnNetworkState(NetworkState state)
    {
        if (state == NetworkState.NetVerified) GameUtils.CheckChangeNameDisconnect();
    }

    /// <summary>
    /// The map resets only the lose arrow and then leaves at the second check; the gameplay scene
    /// resets the music and the daily quest score instead.
    /// </summary>
    static void OnSceneLoaded(string scene)
    {
        if (scene == SCENE_NAME.MAP) GamePlay.GamePlayManager.ResetGameLoseArrow();
        if (scene != SCENE_NAME.GAMEPLAY) return;
        AudioManager.Instance.ResetMusicMap();
        DailyQuestManager.ResetProcessAddScore();
    }

    /// <summary>
    /// Passes the upgrade on twice: achievements need just the hotel, chapters also the item and
    /// its level.
    /// </summary>
    static void OnUpgrade(UpgradeItemEvent e)
    {
        AchievementManager.CheckUpgradeByHotel(e.hotelId);
        ChapterManager.CountGpUpgradeItem(e.id, e.hotelId, e.level);
    }

    void OnLogin(ServerLoginEvent e)
    {
        // A social login is announced before its user id is stored, and the standings are fetched by that id.
        if (e.loginSocial) this.InvokeSafe(RefreshLeaderboards, 0);
        else RefreshLeaderboards();
        AudioManager.Instance.ResetMusicMap();
        DailyQuestManager.ResetProcessAddScore();
    }

    /// <summary>
    /// The leaderboards and the quest score are refreshed for either choice. If the player keeps
    /// the local save, the cached name change, the map music and the lose count stay as they are.
    /// </summary>
    static void OnChooseData(ServerChooseDataEvent e)
    {
        RefreshLeaderboards();
        DailyQuestManager.ResetProcessAddScore();
        if (e.chooseLocal) return;
        GameUtils.DeleteKeyCacheChangeName();
        AudioManager.Instance.ResetMusicMap();
        UpgradeManager.ResetCountLose();
    }

    /// <summary>
    /// Unlike a login, this leaves the map music alone, but it also clears the lose count and the
    /// cached name change.
    /// </summary>
    static void OnLogout(ServerLogoutEvent e)
    {
        UpgradeManager.ResetCountLose();
        RefreshLeaderboards();
        DailyQuestManager.ResetProcessAddScore();
        GameUtils.DeleteKeyCacheChangeName();
    }

    /// <summary>
    /// Refreshes both events' user data together, so login, choice and logout cannot update one
    /// without the other.
    /// </summary>
    public static void RefreshLeaderboards()
    {
        EventHT.APIManager.RefreshUserData();
        EventEndless.APIManager.RefreshUserData();
    }
}
