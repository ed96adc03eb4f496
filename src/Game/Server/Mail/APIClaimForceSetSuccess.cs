/// <summary>Takes a force set off the list.</summary>
public sealed class APIClaimForceSetSuccess(int emailId) : APIMailRequest(emailId)
{
    public override string protocol => "email_user_claim_force_set_success";
}
