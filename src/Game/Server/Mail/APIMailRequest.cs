/// <summary>A request about one mail, which is answered with a status only.</summary>
public abstract class APIMailRequest : APIBase<APIResultBase>
{
    protected APIMailRequest(int emailId)
    {
        AddUserInfoParams();
        AddField("email_id", emailId);
    }
}
