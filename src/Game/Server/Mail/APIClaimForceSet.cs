/// <summary>Asks whether a force set may be applied.</summary>
public sealed class APIClaimForceSet(int emailId) : APIMailRequest(emailId)
{
    public override string protocol => "email_user_claim_force_set";
}
