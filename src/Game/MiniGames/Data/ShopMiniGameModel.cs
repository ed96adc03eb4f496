/// <summary>A row of the ruby shop.</summary>
public sealed class ShopMiniGameModel
{
    public RewardType type;
    public int number;

    /// <summary>In rubies.</summary>
    public int cost;
    public string key_name = "";

    /// <summary>The shop grants boosters, their cards and tickets, and nothing else.</summary>
    public bool IsSoldKind => type is (>= RewardType.SuperStaff and <= RewardType.DoubleIncome)
        or (>= RewardType.CardSuperMachine and <= RewardType.CardGenie)
        or (>= RewardType.TICKET_MINI_GAME and <= RewardType.MINI_GAME_HINT);
}
