/// <summary>A request about one mail, which is answered with a status only.</summary>
public sealed class APIMailRequest : APIBase<APIResultBase>
{
    APIMailRequest(string name, EmailData mail)
    {
        protocol = name;
        AddUserInfoParams();
        AddField("email_id", mail.id);
    }

    public override string protocol { get; }

    public static APIMailRequest Read(EmailData mail) => new("email_user_read", mail);
    public static APIMailRequest ClaimGift(EmailData mail) => new("email_user_claim_gift", mail);
    public static APIMailRequest ClaimForceSet(EmailData mail) => new("email_user_claim_force_set", mail);
    public static APIMailRequest ClaimForceSetSuccess(EmailData mail) => new("email_user_claim_force_set_success", mail);
}
