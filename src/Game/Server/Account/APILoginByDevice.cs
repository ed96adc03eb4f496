/// <summary>Logs in as the player of this device; the first time that makes an account.</summary>
public sealed class APILoginByDevice : APIBase<APILoginResult>
{
    public APILoginByDevice()
    {
        AddField("username", DataLoginUtils.GetDeviceID());
        AddField("user_id", DataLoginUtils.SyncUserId);
        AddField("client_info", DataLoginUtils.ClientDataToJson());
        AddField("basic_info", DataLoginUtils.BasicDataToJson());
    }

    public override string protocol => "user_login_by_device_id";
}
