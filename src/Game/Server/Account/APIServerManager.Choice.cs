using GamePlay;

// Two saved games for one player: the one that is ahead wins, or the player says which.
public sealed partial class APIServerManager
{
    /// <summary>Nothing else may close the popups meanwhile: without an answer, nothing is pushed again.</summary>
    public bool IsChangingSave => pushState is PushState.Choosing or PushState.LoggingOut;

    /// <summary>
    /// At the login. The copy that is ahead wins. The player is asked if the server's cannot be compared, or would undo a choice of
    /// this device's save that the server has not heard of.
    /// </summary>
    public void DoChooseAutoChooseData(APILoginResult reply, Action onChooseData)
    {
        Enter(PushState.Choosing);
        bool serverIsAhead = DataSyncUtils.IsServerDataHigher(reply.allDatas, out var serverData);
        bool undoesChoice = serverIsAhead && DataLoginUtils.SyncForceLastDeviceId == 1;
        if (serverData == null || undoesChoice) Ask(reply.allDatas, reply, reply.userId, onChooseData);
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
        Enter(PushState.Choosing);
        AskAboutDevices(reply);
    }

    void AskAboutDevices(APIPushDataResult reply) =>
        ShowChoice(() => UIUtils.ShowMsgBox(new()
        {
            title = "notice",
            message = "multi_device_login_msg",
            yesText = "OK",
            noText = "Setting/btn_logout",
            chooseYes = () => Ask(reply.allDatas, reply, DataLoginUtils.SyncUserId, null),
            chooseNo = () => WarnOfLoss(() => AskAboutDevices(reply)),
            hideCloseBtn = true,
            hideOutSideBtn = true,
            uiTopLayer = true,
        }));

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

    void ShowChoice(Action show) => WhenSceneShown(() =>
    {
        if (GameUtils.InSceneGamePlay() && GamePlayManager.Instance is { isPaused: false } level)
        {
            level.PauseGame(false);
            hasPausedLevel = level.isPaused;
        }
        show();
        EventManager.Fire(new ServerChooseDataPopupEvent());
    });

    void GoOnPlaying()
    {
        if (hasPausedLevel && !GamePlayManager.hasGameResult) GamePlayManager.Instance?.UnPause();
        hasPausedLevel = false;
    }

    void KeepLocalData()
    {
        DataSyncUtils.ClearSyncDatas();
        DataSyncUtils.AskFullPush(forced: true);
        Enter(PushState.Periodic);
    }

    /// <summary>The next push tells the server that this device is the player's now.</summary>
    void TakeServerData(string allDatas, Action? onChooseData)
    {
        if (!DataSyncUtils.CanRead(allDatas))
        {
            PostponeChoice();
            return;
        }
        onChooseData?.Invoke();
        GameEventManager.LeaveScene();
        DataSyncUtils.SaveData(allDatas);
        KeepLocalData();
        EventManager.Fire(new ServerChooseDataEvent());
    }

    /// <summary>Leaves both saves as they are. Nothing is pushed until the next login, which compares them again.</summary>
    void PostponeChoice()
    {
        Enter(PushState.Stopped);
        EventManager.Fire(new ServerChooseDataEvent { chooseLocal = true });
        UIUtils.ShowMsgBox(new()
        {
            title = "notice",
            message = "server_save_unreadable",
            yesText = "OK",
            chooseYes = GoOnPlaying,
            hideCloseBtn = true,
            hideOutSideBtn = true,
            uiTopLayer = true,
        });
    }
}
