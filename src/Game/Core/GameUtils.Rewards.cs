public static partial class GameUtils
{
    /// <summary>Grants one reward. Kinds that their own features grant, such as outfits, change nothing here.</summary>
    /// <param name="raiseEvent">False when the screen that shows the rewards announces them later.</param>
    public static void SaveGameRewardItem(GameRewardItem gameRewardItem, bool raiseEvent, Dictionary<string, object>? analytic = null)
    {
        var (type, number) = (gameRewardItem.type, gameRewardItem.number);
        // The lookups give null for a type outside their family, so a coin reward passes all three
        // and is granted only by the switch below.
        if (RewardKinds.BoosterOf(type) is { } booster) CurrencyManager.AddBooster(booster, number, raiseEvent, analytic);
        if (RewardKinds.UnlimitedBoosterOf(type) is { } unlimited) CurrencyManager.AddBoostUnlimit(unlimited, number, raiseEvent, analytic);
        if (RewardKinds.MiniGameBoosterOf(type) is { } miniGame) DataMiniGame.AddMiniGameBooster(miniGame, number, raiseEvent, analytic);
        switch (type)
        {
            case RewardType.Coin: CurrencyManager.AddCoin(PurseOf(gameRewardItem), number, raiseEvent, analytic); break;
            case RewardType.Gem: CurrencyManager.AddGem(number, raiseEvent, analytic); break;
            // The heart calls take neither raiseEvent nor analytic, so passing false for
            // raiseEvent doesn't reach them.
            case RewardType.InfiniteLives: HeartManager.AddUnlimit(number); break;
            case RewardType.HEART: HeartManager.AddHeart(number); break;
            case RewardType.CARD_FASHION: CurrencyManager.AddFashionCard(number, analytic); break;
            case RewardType.CARD_DECO: CurrencyManager.AddCardDeco(number, analytic); break;
            case RewardType.HEART_WT: EventWT.HeartEventManager.AddUnlimit(number); break;
            case RewardType.HEART_TULIP: EventTulip.HeartEventManager.AddUnlimit(number); break;
            case RewardType.RUBY: DataMiniGame.AddRuby(number, raiseEvent, analytic); break;
            case RewardType.TICKET_MINI_GAME: DataMiniGame.AddTicket(number, raiseEvent, analytic); break;
            case RewardType.MINI_GAME_STONE: DataMiniGame.AddStone(number, raiseEvent, analytic); break;
            // Here analytic comes before raiseEvent, the reverse of the calls above.
            case RewardType.Candy: DataManager.Get().halloween.AddCandy(number, analytic, raiseEvent); break;
        }
    }

    /// <summary>
    /// Grants the entries in list order, and two of the same type are both granted. The list must
    /// not be null.
    /// </summary>
    public static void SaveListGameRewardItem(List<GameRewardItem> list, bool raiseEvent, Dictionary<string, object>? analytic = null)
    {
        foreach (var item in list) SaveGameRewardItem(item, raiseEvent, analytic);
    }

    /// <summary>A mail from the server sets a balance to what it says; negative numbers say nothing.</summary>
    public static void SaveForceGameReward(GameRewardItem gameRewardItem, bool raiseEvent, Dictionary<string, object>? analytic = null)
    {
        var (type, number) = (gameRewardItem.type, gameRewardItem.number);
        // Zero goes on and sets the balance to 0, while -1 leaves it as it was.
        if (number < 0) return;
        if (RewardKinds.UnlimitedBoosterOf(type) is { } unlimited) CurrencyManager.SetBoostUnlimit(unlimited, number, raiseEvent, analytic);
        // Types without a case, such as HEART or RUBY, are left alone here, although
        // SaveGameRewardItem grants them.
        switch (type)
        {
            case RewardType.Coin: CurrencyManager.SetCoin(PurseOf(gameRewardItem), number, analytic); break;
            case RewardType.Gem: CurrencyManager.SetGem(number, true, analytic); break;
            case RewardType.InfiniteLives: HeartManager.SetUnlimit(number); break;
            case RewardType.CARD_FASHION: CurrencyManager.SetFashionCard(number, analytic); break;
            case RewardType.CARD_DECO: CurrencyManager.SetCardDeco(number, analytic); break;
            // The range goes by the enum's numeric order. Each type within it needs a booster from
            // BoosterOf, because .Value throws on null; keep that in mind when adding a type
            // between the two ends.
            case RewardType.DoubleCandy or (>= RewardType.SuperStaff and <= RewardType.DoubleIncome):
                CurrencyManager.SetBooster(RewardKinds.BoosterOf(type)!.Value, number, raiseEvent, analytic);
                break;
        }
    }

    /// <summary>
    /// A null list counts as empty. Entries set balances instead of adding to them, so of two for
    /// the same purse the later one stands: 50 and then 30 coins leave 30.
    /// </summary>
    public static void SaveForceListGameRewardData(List<GameRewardItem>? list, Dictionary<string, object>? analytic = null)
    {
        foreach (var item in list ?? []) SaveForceGameReward(item, true, analytic);
    }

    /// <summary>Rewards as the server writes them. A text that is none throws.</summary>
    public static List<GameRewardItem> GetRewardFromServer(string json) => JsonUtils.DeserializeObject<List<GameRewardItem>>(json) ?? [];

    /// <summary>
    /// A hotel_id of -1 means the newest hotel at the moment of the call; any other id is used
    /// unchecked, so 3 pays into hotel 3.
    /// </summary>
    static int PurseOf(GameRewardItem item) => item.hotel_id == -1 ? GetNewestHotelId() : item.hotel_id;
}
