// Logging in.
public sealed partial class APIServerManager
{
    public void DoLogin()
    {
        if (DataLoginUtils.SyncLoginType == 1 || OpenConnect.Exists) DoLoginSocial();
        else DoLoginDevice();
    }

    public void DoLoginDevice() => SendLogin(new APILoginByDevice(), OnDeviceAccepted,
        reply => LoginAgain(reply.needCreateNewDeviceId == 1 ? DataLoginUtils.CreateNewDeviceID : null));

    void SendLogin(APIBase<APILoginResult> request, Action<APILoginResult> onAccepted, Action<APILoginResult> onRefused)
    {
        int number = BeginLogin();
        APIExtensions.SendPostAPI(request, End, (_, _) => End(null));

        void End(APILoginResult? reply)
        {
            if (number != loginNumber) return;
            if (reply?.IsSucessRequest() == true) onAccepted(reply);
            else if (reply is { status: not ("" or "0") }) onRefused(reply);
            else
            {
                DoRetryLogin();
                if (reply != null) EventManager.Fire(new ServerLoginEvent());
            }
        }
    }

    /// <summary>A server that refuses again and again is not asked at once again and again.</summary>
    void LoginAgain(Action? change)
    {
        change?.Invoke();
        if (change == null || wasLoginRefused) DoRetryLogin();
        else DoLogin();
        wasLoginRefused = true;
    }

    /// <summary>Later and later, as often as it takes.</summary>
    public void DoRetryLogin()
    {
        if (loginTimer is not { Running: true }) loginTimer = this.InvokeSafe(DoLogin, RetryDelay(loginRetryTimes++));
    }

    void OnDeviceAccepted(APILoginResult reply)
    {
        TimeUtils.SyncServerTime(reply.serverTime);
        bool isRepeated = IsLoggedInAs(reply.userId, loginType: 0);
        if (OpenAccount(reply, loginType: 0)) EventManager.Fire(new ServerLoginEvent { result = reply, isRepeated = isRepeated });
    }

    static bool IsLoggedInAs(int userId, int loginType) =>
        DataLoginUtils.SyncUserId == userId && DataLoginUtils.SyncLoginType == loginType;

    /// <summary>False if a conflict has to be settled first.</summary>
    bool OpenAccount(APILoginResult reply, int loginType)
    {
        bool pulls = reply is { needPull: 1, needForcePush: not 1, allDatas: not "" };
        // Going on after a failed pull would push a new game over the server's copy. And while the server was away, somebody may have
        // played here.
        if (reply.showChoicePopup == 1 || (pulls && !(IsOwnSave(reply.userId) && DataSyncUtils.CanRead(reply.allDatas))))
        {
            // Until the choice, requests are still the guest's. A restart repeats the Connect.
            if (OpenConnect.Exists && !IsOwnSave(reply.userId)) DataLoginUtils.SyncLoginType = 0;
            DoChooseAutoChooseData(reply, () => Identify(reply, loginType));
            return false;
        }
        Identify(reply, loginType);
        if (reply.needForcePush == 1) DataSyncUtils.AskFullPush();
        if (pulls) Pull(reply.allDatas);
        DoSyncAfterSeconds();
        return true;
    }

    static void Identify(APILoginResult reply, int loginType)
    {
        if (reply.firstLoginCloud != 1) OpenConnect.End();
        // Before the first login, it is the device's own account that a name was chosen for.
        bool isNewPlayer = DataLoginUtils.SyncUserId != reply.userId && (DataLoginUtils.SyncUserId != 0 || loginType == 1);
        if (isNewPlayer) GameUtils.DeleteKeyCacheChangeName();
        DataLoginUtils.SyncLoginType = loginType;
        DataLoginUtils.SyncUserId = reply.userId;
        if (reply.start_version != "") GameAnalytics.SetAnalyticsProperty("start_version", reply.start_version);
        if (loginType == 1) DataLoginUtils.SocialAvatarUrl = reply.avatar_url;

        // A name that was chosen offline is newer than the server's.
        if (GameUtils.HasUnsentProfile())
        {
            GameUtils.CheckChangeNameDisconnect();
            return;
        }
        DataLoginUtils.SyncFullName = reply.fullName;
        DataLoginUtils.AvatarId = reply.avatar_id;
        UserResourceManager.Instance.UpdateMyProfile();
    }

    /// <summary>A slow server finds a new game on screen by now, and going on with that one would spoil the other.</summary>
    void Pull(string allDatas)
    {
        bool sceneShown = IsSceneShown;
        if (sceneShown) GameEventManager.LeaveScene();
        DataSyncUtils.SaveData(allDatas);
        DataSyncUtils.ClearSyncDatas();
        GameManager.needOpenNewestMap = true;
        if (sceneShown) EventManager.Fire(new ServerChooseDataEvent());
        else WhenSceneShown(LeaveFirstLevel);
    }

    /// <summary>The start was already on its way into a new player's first level when the saved game arrived.</summary>
    static void LeaveFirstLevel()
    {
        if (!GameUtils.InSceneGamePlay() || GamePlay.GameSupport.IsFirstTimePlay()) return;
        GameEventManager.LeaveScene();
        EventManager.Fire(new ServerChooseDataEvent());
    }
}
