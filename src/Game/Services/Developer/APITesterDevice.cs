/// <summary>Asks the game server whether this is a test device.</summary>
public sealed class APITesterDevice : APIBase<APITesterDeviceResult>
{
    public APITesterDevice()
    {
        AddField("os", "Android");
        AddField("version", GameUtils.AppVersion);
    }

    public override string protocol => "utc";
}
