/// <summary>Asks for the gift of a popup. The server tells it from a callback by its fields.</summary>
public sealed class APIEventPopupClaim : APIBase<APIResultBase>
{
    public APIEventPopupClaim(int event_id, string reward_code)
    {
        AddUserInfoParams();
        AddField("reward_code", reward_code);
        AddField("event_id", event_id);
    }

    public override string protocol => "event_popup_callback";
}
