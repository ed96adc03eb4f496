/// <summary>Logs in as somebody whom a social network knows, on any device.</summary>
public sealed class APILoginBySocial : APIBase<APILoginResult>
{
    /// <summary>
    /// Who the player is gets read while the request is built, so LoginSocialCallBack stores the
    /// id, name and picture before DoLoginSocial creates one.
    /// </summary>
    public APILoginBySocial()
    {
        AddField("client_info", DataLoginUtils.ClientDataToJson());
        AddField("basic_info", DataLoginUtils.BasicDataToJson());
        AddField("login_type", 1);
        AddField("username", DataLoginUtils.SocialId);
        // This is 0 after a logout, or once a refusal with reloginAsNew 1 has reset it.
        AddField("user_id", DataLoginUtils.SyncUserId);
        AddField("fullname", DataLoginUtils.SocialName);
        AddField("token", DataLoginUtils.SocialToken);
        AddField("avatar_url", DataLoginUtils.SocialAvatarUrl);
    }

    public override string protocol => "user_login_by_cloud_username";
}
