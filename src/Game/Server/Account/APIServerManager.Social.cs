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
        StopSyncAfterSeconds();
        if (SocialLogin.User != null && DataLoginUtils.SocialId != "")
        {
            DataLoginUtils.SyncLoginType = 1;
            DoLoginSocial();
            return;
        }
        UIUtils.ShowLoadIndicator(suffixName: SocialIndicator);
        SocialLogin.SignIn(OnSignInEnded);
    }

    void OnSignInEnded()
    {
        UIUtils.HideLoadIndicator(SocialIndicator);
        if (SocialLogin.User is { } user)
        {
            LoginSocialCallBack(user);
            return;
        }
        DoSyncAfterSeconds();
        EventManager.Fire(new ServerLoginEvent());
    }

    void LoginSocialCallBack(SocialProfile user)
    {
        StopSyncAfterSeconds();
        DataLoginUtils.SocialId = user.Id;
        DataLoginUtils.SocialName = user.Name;
        if (user.Email != "") DataLoginUtils.SocialEmail = user.Email;
        DataLoginUtils.SocialAvatarUrl = string.Format(GameSettings.Current.socialPicture, user.Id);
        DoLoginSocial();
    }
}
