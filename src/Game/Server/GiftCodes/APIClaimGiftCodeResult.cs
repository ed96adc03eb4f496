public sealed class APIClaimGiftCodeResult : APIResultBase
{
    const string AlreadyClaimed = "2";

    List<GameRewardItem> rewards = [];

    /// <summary>The term that explains a refusal.</summary>
    public string Refusal => status switch
    {
        "1" => "Setting/gift_not_available",
        AlreadyClaimed => "Setting/gift_claimed",
        "3" => "Setting/gift_limited",
        _ => "Setting/gift_error",
    };

    /// <summary>Notes the code in the save and returns its rewards, which the caller grants at once. Null for a refusal.</summary>
    /// <remarks>"Already claimed" names the rewards again. If the save lacks the code, the first reply was lost.</remarks>
    public List<GameRewardItem>? Redeem(string code)
    {
        var common = DataManager.Get().common;
        string key = "gift_code_" + code.Trim().ToUpperInvariant();
        bool isStillDue = status == AlreadyClaimed && rewards.Count > 0 && common.GetInt(key) == 0;
        if (!IsSucessRequest() && !isStillDue) return null;
        common.SetInt(key, 1);
        if (code.ToUpperInvariant() == TableManager.Instance.tableGlobal.giftcodeFanpage) UISupport.SetKeyClaimedFanpage();
        return rewards;
    }

    protected override void ReadData() => rewards = GameUtils.GetRewardFromServer(JsonUtils.TextOf(dataResponse?["reward"]));
}
