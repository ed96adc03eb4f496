using GamePlay;

// Two saved games for one player: the one that is ahead wins, or the player says which.
public sealed partial class APIServerManager
{
    bool isChoosing;
    Action? m_ChooseDataCallBack;

    /// <summary>At the login. The player is only asked when the server's copy is ahead.</summary>
    public void DoChooseAutoChooseData(APILoginResult reply, Action onChooseData)
    {
        BeginChoice();
        bool serverIsAhead = DataSyncUtils.IsServerDataHigher(reply.allDatas, out var serverData);
        if (serverData == null) Ask(reply.allDatas, reply, reply.userId, onChooseData);
        else if (!serverIsAhead)
        {
            onChooseData();
            KeepLocalData();
        }
        else
        {
            serverData.onChooseData = () => TakeServerData(reply.allDatas, onChooseData);
            ShowChoice(() => PopupManager.Instance.OpenPopup<UIChooseDataAuto>(UIConstants.UIChooseDataAuto,
                popup => popup.Init(serverData, reply.userId)));
        }
    }

    /// <summary>Another device has pushed since this one did.</summary>
    void DoMultipleDeviceLogin(APIPushDataResult reply)
    {
        BeginChoice();
        ShowChoice(() => UIUtils.ShowMsgBox(new()
        {
            title = "notice",
            message = "multi_device_login_msg",
            yesText = "OK",
            noText = "Setting/btn_logout",
            chooseYes = () => Ask(reply.allDatas, reply, DataLoginUtils.SyncUserId, null),
            chooseNo = DoLogOut,
            hideCloseBtn = true,
            hideOutSideBtn = true,
            uiTopLayer = true,
        }));
    }

    void BeginChoice()
    {
        StopSyncAfterSeconds();
        isChoosing = true;
    }

    void Ask(string allDatas, APIResultBase reply, int userId, Action? onChooseData)
    {
        var server = DataSyncUtils.GetServerData(allDatas, reply.dataResponse);
        var local = DataSyncUtils.GetLocalData();
        server.onChooseData = () => TakeServerData(allDatas, onChooseData);
        local.onChooseData = () =>
        {
            onChooseData?.Invoke();
            GoOnPlaying();
            KeepLocalData();
            EventManager.Fire(new ServerChooseDataEvent { chooseLocal = true });
        };
        ShowChoice(() => PopupManager.Instance.OpenPopup<UIChooseData>(UIConstants.UIChooseData,
            popup => popup.Init(server, local, userId)));
    }

    /// <summary>The start is over, and scenes are not changing.</summary>
    static bool IsSceneShown => !GameUtils.InSceneDownloadData()
        && !PopupManager.Instance.IsActivePopup(UIConstants.UILoading) && !PopupManager.Instance.IsActivePopup(UIConstants.UILoadingNew);

    /// <summary>Now, or as soon as the next scene is there.</summary>
    void ShowChoice(Action show)
    {
        m_ChooseDataCallBack = () =>
        {
            if (GameUtils.InSceneGamePlay()) GamePlayManager.Instance?.PauseGame(false);
            show();
            EventManager.Fire(new ServerChooseDataPopupEvent());
        };
        if (IsSceneShown) CheckInvokeChooseData();
    }

    void CheckInvokeChooseData()
    {
        var show = m_ChooseDataCallBack;
        m_ChooseDataCallBack = null;
        show?.Invoke();
    }

    static void GoOnPlaying()
    {
        if (GameUtils.InSceneGamePlay() && !GamePlayManager.hasGameResult) GamePlayManager.Instance?.UnPause();
    }

    void KeepLocalData()
    {
        DataSyncUtils.ClearSyncDatas();
        DataSyncUtils.AskFullPush(forced: true);
        EndChoice();
    }

    /// <summary>The next push tells the server that this device is the player's now.</summary>
    void TakeServerData(string allDatas, Action? onChooseData)
    {
        onChooseData?.Invoke();
        LeaveScene();
        bool taken = DataSyncUtils.SaveData(allDatas);
        KeepLocalData();
        EventManager.Fire(new ServerChooseDataEvent { chooseLocal = !taken });
    }

    void EndChoice()
    {
        isChoosing = false;
        DoSyncAfterSeconds();
    }

    /// <summary>Ends what is running and loads the map, because the saved game is about to be replaced.</summary>
    static void LeaveScene()
    {
        if (GameUtils.InSceneGamePlay())
        {
            TutorialController.Instance?.OnChooseServer();
            GamePlayManager.Instance?.UnPause();
            GamePlayManager.Instance?.RefreshLevel();
        }
        if (GameUtils.InSceneMap())
        {
            TutorialMapManager.Instance.ResetAll();
            MiniGameController.Instance.QuitGameSyncData();
        }
        PopupManager.Instance.CloseAllPopups();
        GameSceneManager.Instance.LoadScene(SCENE_NAME.Map);
        TopBarManager.Instance.HideTopBar();
    }

    /// <summary>Forgets the player here; the account stays on the server. Then this device logs in as itself.</summary>
    public void DoLogOut()
    {
        StopSyncAfterSeconds();
        if (!isChoosing && DataSyncUtils.TakePush() is { } last)
            APIHandler.SendPost(new APIPushData(last.Payload, last.IsForced), null, null);
        isChoosing = false;
        if (GameUtils.InSceneGamePlay()) AudioManager.Instance.StopAll();
        LeaveScene();
        SocialLogin.SignOut();
        DataSyncUtils.DeleteAllKeyWithIgnore();
        DataSyncUtils.ReloadGameData();
        DataSyncUtils.ClearSyncDatas();
        ClearLoginDatas();
        EventManager.Fire(new ServerLogoutEvent());
        DoLogin();
        GameUtils.RandomAvatar();
    }

    static void ClearLoginDatas()
    {
        DataLoginUtils.SyncLoginType = 0;
        DataLoginUtils.SyncUserId = 0;
        DataLoginUtils.SyncUserName = "";
        DataLoginUtils.SyncAllDatas = 0;
        DataLoginUtils.SyncForceLastDeviceId = 0;
        DataLoginUtils.SyncLastTime = "";
    }
}
