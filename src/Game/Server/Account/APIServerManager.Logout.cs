// Logging out. What only this device knows is lost with it, so the server gets it first.
public sealed partial class APIServerManager
{
    const string LogOutIndicator = "LogOut";

    /// <summary>In seconds. A server that does not answer is given up earlier.</summary>
    const float LongestLogOut = 30, LogOutTick = .2f;

    /// <summary>Forgets the player here once the server has everything, or the player does without the rest.</summary>
    public void DoLogOut()
    {
        if (IsChangingSave) return;
        GameUtils.CheckChangeNameDisconnect();
        if (!DataSyncUtils.HasUnsent) LeaveAccount();
        else if (!IsPushing) WarnOfLoss(null);
        else
        {
            Enter(PushState.LoggingOut);
            UIUtils.ShowLoadIndicator(LongestLogOut, OnLogOutFailed, LogOutIndicator);
        }
    }

    /// <summary>A tick of the logout. What changes during a push goes with another one.</summary>
    void LeaveWhenPushed()
    {
        if (!IsSceneShown) return;
        if (!DataSyncUtils.HasUnsent) LeaveAccount();
        else if (DataSyncUtils.TakePush() is { } push) SendAPIPushData(push);
    }

    void OnLogOutFailed()
    {
        if (pushState != PushState.LoggingOut) return;
        Enter(PushState.Periodic, APIConstants.DEFAULT_TIME_SCHEDULE);
        WarnOfLoss(null);
    }

    /// <summary>Staying is the button that stands out.</summary>
    void WarnOfLoss(Action? onStay)
    {
        string saved = DateTimeUtils.ToLocalText(DataLoginUtils.SyncLastTime);
        UIUtils.ShowMsgBox(new()
        {
            title = "notice",
            message = saved == "" ? "log_out_loses_latest" : "log_out_loses_since",
            msgI18n_params = new() { ["TIME"] = saved },
            yesText = "stay",
            noText = "Setting/btn_logout",
            chooseYes = onStay,
            chooseNo = LeaveAccount,
            hideCloseBtn = true,
            hideOutSideBtn = true,
            uiTopLayer = true,
        });
    }

    /// <summary>The account stays on the server. Then this device logs in as itself.</summary>
    void LeaveAccount()
    {
        Enter(PushState.Stopped);
        m_ChooseDataCallBack = null;
        if (GameUtils.InSceneGamePlay()) AudioManager.Instance.StopAll();
        GameEventManager.LeaveScene();
        SocialLogin.SignOut();
        IAPManager.Instance.LeavePurchases(DataLoginUtils.SyncUserId);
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
