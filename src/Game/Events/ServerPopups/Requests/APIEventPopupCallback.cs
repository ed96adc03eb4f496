/// <summary>Tells the server what the player did in a popup.</summary>
public sealed class APIEventPopupCallback : APIBase<APIResultBase>
{
    public APIEventPopupCallback(string callBackJson, int event_id)
    {
        AddUserInfoParams();
        AddField("callback_data", callBackJson);
        AddField("event_id", event_id);
    }

    public override string protocol => "event_popup_callback";
}
