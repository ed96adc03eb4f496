using GamePlay;

// Two saved games for one player: the one that is ahead wins, or the player says which.
public sealed partial class APIServerManager
{
    /// <summary>Nothing else may close the popups meanwhile: without an answer, nothing is pushed again.</summary>
    public bool IsChangingSave => pushState is PushState.Choosing or PushState.LoggingOut;

    /// <summary>
    /// At the login. No save gives way unasked that somebody else has played, or that no account has. If the server has the save of
    /// this device too, that one comes back to whoever played it.
    /// </summary>
    public void DoChooseAutoChooseData(APILoginResult reply, Action onChooseData)
    {
        // A push has met the same conflict while this login was under way.
        if (pushState == PushState.Choosing) return;
        // Without this login, the next push would have met the other device's save and asked.
        bool isRepeated = pushState != PushState.Stopped;
        Enter(PushState.Choosing);
        if (IsOwnSave(reply.userId)) Compare(reply, onChooseData, asksBeforePush: isRepeated);
        else if (DataLoginUtils.SyncUserId == 0) AskAtOnce();
        else PushBeforeChoice(accepted =>
        {
            if (accepted) Compare(reply, ChangeAccount, asksBeforePush: true, comesBack: true);
            else AskAtOnce();
        });

        void AskAtOnce() => Ask(reply.allDatas, reply, reply.userId, onChooseData);

        void ChangeAccount()
        {
            // What has changed since the question was asked.
            DoSyncData();
            onChooseData();
        }
    }

    /// <summary>This device's save is of that account, or nobody has played it yet.</summary>
    static bool IsOwnSave(int userId) =>
        DataLoginUtils.SyncUserId == userId || (DataLoginUtils.SyncUserId == 0 && GameSupport.IsFirstTimePlay());

    /// <summary>Brings this device's save to the account that it belongs to. If nobody answers, the login is tried again.</summary>
    /// <param name="choose">Hears whether the server has taken it. It may refuse for good what it cannot read.</param>
    void PushBeforeChoice(Action<bool> choose)
    {
        GameUtils.CheckChangeNameDisconnect();
        DataSyncUtils.AskFullPush();
        var push = DataSyncUtils.TakePush()!;
        APIExtensions.SendPostAPI(new APIPushData(push.Payload, push.IsForced), reply =>
        {
            if (!reply.IsSucessRequest()) DataSyncUtils.PushFailed(push);
            else if (DataSyncUtils.PushAccepted(push)) DataLoginUtils.SyncLastTime = reply.lastTimeSync;
            choose(reply.IsSucessRequest());
        }, (code, _) =>
        {
            DataSyncUtils.PushFailed(push);
            if (!nobodyThere.Contains(code))
            {
                choose(false);
                return;
            }
            Enter(PushState.Stopped);
            DoRetryLogin();
        });
    }

    /// <summary>
    /// The copy that is ahead wins. The player is asked if the server's cannot be compared, or would undo a choice of this device's
    /// save that the server has not heard of.
    /// </summary>
    /// <param name="asksBeforePush">Whether the player is also asked before this device's save replaces the server's.</param>
    /// <param name="comesBack">This device's save is a guest's, who gets it back at the next logout.</param>
    void Compare(APILoginResult reply, Action onChooseData, bool asksBeforePush, bool comesBack = false)
    {
        bool serverIsAhead = DataSyncUtils.IsServerDataHigher(reply.allDatas, out var serverData);
        bool asks = serverIsAhead ? DataLoginUtils.SyncForceLastDeviceId == 1 : asksBeforePush;
        if (serverData == null || asks) Ask(reply.allDatas, reply, reply.userId, onChooseData, comesBack);
        else if (!serverIsAhead)
        {
            onChooseData();
            KeepLocalData();
        }
        else
        {
            serverData.onChooseData = () => TakeServerData(reply.allDatas, onChooseData);
            ShowChoice(() => PopupManager.Instance.OpenPopup<UIChooseDataAuto>(UIConstants.UIChooseDataAuto,
                popup => popup.Init(serverData, reply.userId, comesBack)));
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

    void Ask(string allDatas, APIResultBase reply, int userId, Action? onChooseData, bool comesBack = false)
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
            popup => popup.Init(server, local, userId, comesBack)));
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
        int player = DataLoginUtils.SyncUserId;
        onChooseData?.Invoke();
        if (DataLoginUtils.SyncUserId != player) IAPManager.Instance.LeavePurchases(player);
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
