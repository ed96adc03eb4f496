/// <summary>
/// Requests the player's mails, visible and hidden alike, for EmailController and EmailManager.
/// </summary>
public sealed class APIGetListEmail : APIBase<APIGetListEmailResult>
{
    public APIGetListEmail()
    {
        AddUserInfoParams();
        AddField("username", DataLoginUtils.GetUserName());
    }

    public override string protocol => "email_user_get";
}
