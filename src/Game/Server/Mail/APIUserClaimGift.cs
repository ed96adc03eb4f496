/// <summary>
/// Claims a mail's gift; EmailDetailController grants it only after a success.
/// </summary>
public sealed class APIUserClaimGift(int emailId) : APIMailRequest(emailId)
{
    public override string protocol => "email_user_claim_gift";
}
