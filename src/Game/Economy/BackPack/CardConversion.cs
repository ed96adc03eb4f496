/// <summary>Turns booster cards into boosters.</summary>
public static class CardConversion
{
    static readonly Dictionary<RewardType, BoostType> boosterOf = new()
    {
        [RewardType.CardSuperMachine] = BoostType.SuperMachines,
        [RewardType.CardDoubleIncome] = BoostType.DoubleIncome,
        [RewardType.CardSuperStaff] = BoostType.SuperStaff,
        [RewardType.CardRocket] = BoostType.Rocket,
        [RewardType.CardGenie] = BoostType.Genie,
    };

    public static int CardsPerBooster => TableManager.Instance.tableGlobal.numCardConvertToBoost;

    /// <summary>How many boosters the player's cards of that kind would make.</summary>
    public static int CountBoosters(RewardType card) =>
        CardsPerBooster > 0 && boosterOf.ContainsKey(card) ? CurrencyManager.GetGameRewardQuantity(card, -1) / CardsPerBooster : 0;

    /// <summary>Converts as many cards as possible, without change notices.</summary>
    /// <returns>The number of boosters made.</returns>
    public static int Convert(RewardType card)
    {
        int boosters = CountBoosters(card);
        if (boosters == 0) return 0;
        CurrencyManager.AddBooster(boosterOf[card], boosters, raiseEvent: false, Report(), CURRENCY_CHANGE_TYPE.CONVERT_CARD);
        CurrencyManager.MinusBooster(RewardKinds.BoosterOf(card)!.Value, boosters * CardsPerBooster, Report(), fireEvent: false);
        ChapterManager.CountBackPackConvertBoost(card.ToString(), boosters);
        return boosters;
    }

    static Dictionary<string, object> Report() => new() { ["change_type"] = TRACK_EVENT_NAME.CONVERT_BOOST_CARD };
}
