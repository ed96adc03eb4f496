/// <summary>Exchanges a code for its rewards.</summary>
public sealed class APIClaimGiftCode : APIBase<APIClaimGiftCodeResult>
{
    public const string Protocol = "giftcode_claim";

    public APIClaimGiftCode(string code)
    {
        AddField("user_id", DataLoginUtils.SyncUserId);
        // The code is sent as given; trimming and upper-casing happen only later, in
        // APIClaimGiftCodeResult.Redeem.
        AddField("giftcode", code);
    }

    public override string protocol => Protocol;
}
