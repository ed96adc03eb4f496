/// <summary>
/// Asks for the player's event popups, sending user fields, platform and app version.
/// </summary>
public sealed class APIEventPopupGet : APIBase<APIListResult<EventPopupData>>
{
    public APIEventPopupGet()
    {
        AddUserInfoParams();
        AddField("os", "ANDROID");
        AddField("version", GameUtils.AppVersion);
    }

    public override string protocol => "event_popup_get";
}
