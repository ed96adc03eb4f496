/// <summary>Turns booster cards into boosters.</summary>
public static class CardConversion
{
    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    public static int CardsPerBooster => Rules.numCardConvertToBoost;

    /// <summary>The booster that cards of that kind are turned into; null for anything else.</summary>
    public static RewardType? BoosterMadeOf(RewardType card)
    {
        int position = Rules.listRewardConvert.IndexOf((int)card);
        return position < 0 ? null : (RewardType)Rules.listRewardConvertTo[position];
    }

    /// <summary>How many boosters the player's cards of that kind would make.</summary>
    public static int CountBoosters(RewardType card) =>
        CardsPerBooster > 0 && BoosterMadeOf(card) != null ? CurrencyManager.GetGameRewardQuantity(card, -1) / CardsPerBooster : 0;

    /// <summary>Converts as many cards as possible, without change notices.</summary>
    /// <returns>The number of boosters made.</returns>
    public static int Convert(RewardType card)
    {
        int boosters = CountBoosters(card);
        if (boosters == 0) return 0;
        var made = RewardKinds.BoosterOf(BoosterMadeOf(card)!.Value)!.Value;
        CurrencyManager.AddBooster(made, boosters, raiseEvent: false, Report(), CURRENCY_CHANGE_TYPE.CONVERT_CARD);
        CurrencyManager.MinusBooster(RewardKinds.BoosterOf(card)!.Value, boosters * CardsPerBooster, Report(), fireEvent: false);
        ChapterManager.CountBackPackConvertBoost(card.ToString(), boosters);
        return boosters;
    }

    static Dictionary<string, object> Report() => new() { ["change_type"] = TRACK_EVENT_NAME.CONVERT_BOOST_CARD };
}
