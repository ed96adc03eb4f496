using Lobbyhop.Host.Device;

// Connecting the account to a social network, so that it follows the player to other devices.
public sealed partial class APIServerManager
{
    const string SocialIndicator = "SocialLogin";

    ISocialLogin SocialLogin => Stage.Options.SocialLogin;

    /// <summary>What every Connect button does.</summary>
    public void LoginSocial()
    {
        if (!UIUtils.RequireInternet()) return;
        bool wasPushing = IsPushing;
        // The social account may have a save of its own, and this one then stays behind as the server knows it.
        if (wasPushing) DoSyncData();
        StopSyncAfterSeconds();
        if (SocialLogin.User != null && DataLoginUtils.SocialId != "")
        {
            DataLoginUtils.SyncLoginType = 1;
            DoLoginSocial();
            return;
        }
        UIUtils.ShowLoadIndicator(suffixName: SocialIndicator);
        SocialLogin.SignIn(() => OnSignInEnded(wasPushing));
    }

    void OnSignInEnded(bool wasPushing)
    {
        UIUtils.HideLoadIndicator(SocialIndicator);
        if (SocialLogin.User is { } user)
        {
            LoginSocialCallBack(user);
            return;
        }
        // A push before the login is refused, and that refusal costs the device its id and so its account.
        if (wasPushing) DoSyncAfterSeconds();
        EventManager.Fire(new ServerLoginEvent());
    }

    void LoginSocialCallBack(SocialProfile user)
    {
        StopSyncAfterSeconds();
        DataLoginUtils.SocialId = user.Id;
        DataLoginUtils.SocialName = user.Name;
        if (user.Email != "") DataLoginUtils.SocialEmail = user.Email;
        DataLoginUtils.SocialAvatarUrl = string.Format(GameSettings.Current.socialPicture, user.Id);
        OpenConnect.Begin();
        DoLoginSocial();
    }

    public void DoLoginSocial()
    {
        OpenConnect.CountRequest();
        SendLogin(new APILoginBySocial(), OnSocialAccepted, OnSocialRefused);
    }

    /// <summary>Listeners hear of it while they can still see who the player was before.</summary>
    void OnSocialAccepted(APILoginResult reply)
    {
        if (OpenConnect.LostFirstLogin(reply)) reply.firstLoginCloud = 1;
        bool isRepeated = !OpenConnect.Exists && IsLoggedInAs(reply.userId, loginType: 1);
        DataLoginUtils.SyncLoginType = 1;
        TimeUtils.SyncServerTime(reply.serverTime);
        EventManager.Fire(new ServerLoginEvent { result = reply, loginSocial = true, isRepeated = isRepeated });
        if (reply.firstLoginCloud == 1) Run(RewardFirstLogin());
        OpenAccount(reply, loginType: 1);
    }

    /// <summary>A Connect that the start has repeated stays open until there is a scene to show its reward on.</summary>
    IEnumerator<Wait> RewardFirstLogin()
    {
        while (!IsSceneShown) yield return Wait.Frame;
        OpenConnect.End();
        UIRewardSocial.Grant();
    }

    void OnSocialRefused(APILoginResult reply)
    {
        // Left signed in, the next Connect would mark the player as connected to an account that the server never opens.
        if (DataLoginUtils.SyncLoginType != 1)
        {
            SocialLogin.SignOut();
            OpenConnect.End();
        }
        LoginAgain(reply.reloginAsNew == 1 ? static () => DataLoginUtils.SyncUserId = 0 : null);
    }
}
