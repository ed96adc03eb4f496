public sealed class APIClaimGiftCodeResult : APIResultBase
{
    public List<GameRewardItem> Rewards { get; private set; } = [];

    /// <summary>The term that explains a refusal.</summary>
    public string Refusal => status switch
    {
        "1" => "Setting/gift_not_available",
        "2" => "Setting/gift_claimed",
        "3" => "Setting/gift_limited",
        _ => "Setting/gift_error",
    };

    protected override void ReadData() => Rewards = GameUtils.GetRewardFromServer(JsonUtils.TextOf(dataResponse?["reward"]));
}
