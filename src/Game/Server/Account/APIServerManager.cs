/// <summary>
/// The player's account: logs in at the start, brings changes of the saved data to the server every few seconds and lets
/// the player choose when another device has been faster. Nobody is ever told of a failure; it is tried again.
/// </summary>
public sealed partial class APIServerManager : SingletonPersistent<APIServerManager>
{
    Routine? loginTimer;
    int loginRetryTimes;
    bool wasRefused;

    protected override void OnStart() => Stage.Scenes.Loaded += _ => this.InvokeSafe(CheckInvokeChooseData, 0);

    public void DoLogin()
    {
        if (DataLoginUtils.SyncLoginType == 1) DoLoginSocial();
        else DoLoginDevice();
    }

    public void DoLoginDevice() => APIHandler.SendPost(new APILoginByDevice(), reply =>
    {
        if (reply.IsSucessRequest()) EnterDevice(reply);
        else LoginAgain(reply.needCreateNewDeviceId == 1 ? DataLoginUtils.CreateNewDeviceID : null);
    }, (_, _) => DoRetryLogin());

    public void DoLoginSocial() => APIHandler.SendPost(new APILoginBySocial(), reply =>
    {
        if (reply.IsSucessRequest()) EnterSocial(reply);
        else OnSocialRefused(reply);
    }, (_, _) => DoRetryLogin());

    void OnSocialRefused(APILoginResult reply)
    {
        // Left signed in, the next Connect would mark the player as connected to an account that the server never opens.
        if (DataLoginUtils.SyncLoginType != 1) SocialLogin.SignOut();
        LoginAgain(reply.reloginAsNew == 1 ? static () => DataLoginUtils.SyncUserId = 0 : null);
    }

    void EnterDevice(APILoginResult reply)
    {
        TimeUtils.SyncServerTime(reply.serverTime);
        if (reply.showChoicePopup == 1)
        {
            DoChooseAutoChooseData(reply, () => Identify(reply, loginType: 0));
            return;
        }
        Identify(reply, loginType: 0);
        StartSync(reply);
        EventManager.Fire(new ServerLoginEvent { result = reply });
    }

    /// <summary>Listeners hear of it while they can still see who the player was before.</summary>
    void EnterSocial(APILoginResult reply)
    {
        DataLoginUtils.SyncLoginType = 1;
        TimeUtils.SyncServerTime(reply.serverTime);
        EventManager.Fire(new ServerLoginEvent { result = reply, loginSocial = true });
        if (reply.firstLoginCloud == 1) UIRewardSocial.Grant();
        if (reply.showChoicePopup == 1)
        {
            DoChooseAutoChooseData(reply, () => Identify(reply, loginType: 1));
            return;
        }
        Identify(reply, loginType: 1);
        StartSync(reply);
    }

    static void Identify(APILoginResult reply, int loginType)
    {
        if (DataLoginUtils.SyncUserId != 0 && DataLoginUtils.SyncUserId != reply.userId) GameUtils.DeleteKeyCacheChangeName();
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

    void StartSync(APILoginResult reply)
    {
        if (reply.needForcePush == 1) DataSyncUtils.AskFullPush();
        else if (reply.needPull == 1) Pull(reply.allDatas);
        DoSyncAfterSeconds();
    }

    /// <summary>A slow server finds a new game on screen by now, and going on with that one would spoil the other.</summary>
    void Pull(string allDatas)
    {
        bool sceneShown = IsSceneShown;
        if (sceneShown) LeaveScene();
        if (!DataSyncUtils.SaveData(allDatas)) return;
        DataSyncUtils.ClearSyncDatas();
        if (sceneShown) EventManager.Fire(new ServerChooseDataEvent());
        else m_ChooseDataCallBack = LeaveFirstLevel;
    }

    /// <summary>The start was already on its way into a new player's first level when the saved game arrived.</summary>
    static void LeaveFirstLevel()
    {
        if (!GameUtils.InSceneGamePlay() || GamePlay.GameSupport.IsFirstTimePlay()) return;
        LeaveScene();
        EventManager.Fire(new ServerChooseDataEvent());
    }

    /// <summary>A server that refuses again and again is not asked at once again and again.</summary>
    void LoginAgain(Action? change)
    {
        change?.Invoke();
        if (change == null || wasRefused) DoRetryLogin();
        else DoLogin();
        wasRefused = true;
    }

    /// <summary>Later and later, as often as it takes.</summary>
    public void DoRetryLogin()
    {
        if (loginTimer is not { Running: true }) loginTimer = this.InvokeSafe(DoLogin, RetryDelay(loginRetryTimes++));
    }

    static float RetryDelay(int times) => APIConstants.DEFAULT_TIME_RETRY[Math.Min(times, APIConstants.DEFAULT_TIME_RETRY.Length - 1)];
}
