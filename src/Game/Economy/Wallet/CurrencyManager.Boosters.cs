public static partial class CurrencyManager
{
    /// <summary>Boosters that can also be owned without limit until a moment of the clock that nobody can turn back.</summary>
    static string? UnlimitKey(BoostType type) => type switch
    {
        BoostType.SuperStaff => "spstaff_unl",
        BoostType.SuperMachines => "spmc_unl",
        BoostType.DoubleIncome => "income_unl",
        _ => null,
    };

    public static int GetBoosterQuantity(BoostType type) => Wallet.GetBooster(type);

    /// <summary>
    /// The balance is read again for the report because the wallet ignores kinds it does not count:
    /// adding 2 MiniGameUndo reports 0 before, a change of 2 and 0 after, and still fires the
    /// event.
    /// </summary>
    public static void AddBooster(BoostType type, int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null,
        CURRENCY_CHANGE_TYPE changeType = CURRENCY_CHANGE_TYPE.EARN)
    {
        int before = Wallet.GetBooster(type);
        Wallet.SetBooster(type, before + num);
        if (raiseEvent) EventManager.Fire(new BoostChangeEvent());
        BalanceReport.Track(GainName(changeType), analyticDatas, before, num, Wallet.GetBooster(type), ("boost_type", type.ToString()));
    }

    /// <summary>
    /// Replaces the count, and reports the new count as the change, not the difference: going from
    /// 5 to 3 reports 5 before, a change of 3 and 3 after.
    /// </summary>
    public static void SetBooster(BoostType type, int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null)
    {
        int before = Wallet.GetBooster(type);
        Wallet.SetBooster(type, num);
        if (raiseEvent) EventManager.Fire(new BoostChangeEvent());
        BalanceReport.Track("BoostForceSet", analyticDatas, before, num, Wallet.GetBooster(type), ("boost_type", type.ToString()));
    }

    public static void MinusBooster(BoostType type, int num, Dictionary<string, object>? analyticDatas = null, bool fireEvent = true)
    {
        // A negative number takes the whole stock: with 7 owned, -1 spends 7 and leaves 0.
        int before = Wallet.GetBooster(type), spent = num < 0 ? before : num;
        Wallet.SetBooster(type, before - spent);
        // Spending cards, numbers 6 to 10, does not count as using a booster. The test relies on
        // the cards being neighbours in the enum, so a card kind numbered outside that range would
        // be counted as a use.
        if (type is < BoostType.CardSuperStaff or > BoostType.CardGenie)
        {
            // A spend of everything adds 0 here, since its number is negative, but the chapter is
            // still told of one use.
            AchievementManager.CountUsingBoost(Math.Max(num, 0));
            ChapterManager.CountBoostUseNormal(type.ToString());
        }
        if (fireEvent) EventManager.Fire(new BoostChangeEvent());
        TrackSpent("BoostSpent", analyticDatas, num, before, spent, Wallet.GetBooster(type), ("boost_type", type.ToString()));
    }

    /// <summary>Seconds left of an unlimited booster: above 0 while it is active, -1 when there never was one.</summary>
    public static int GetBoosterUnlimit(BoostType type) =>
        UnlimitKey(type) is { } key ? DateTimeUtils.SecondsUntil(Wallet.GetString(key, ""), TimeUtils.GetTimeAntiCheat()) : -1;

    /// <param name="num">Seconds more, on top of what is left.</param>
    public static void AddBoostUnlimit(BoostType type, int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null,
        CURRENCY_CHANGE_TYPE changeType = CURRENCY_CHANGE_TYPE.EARN)
    {
        // An expired or missing end counts as 0, so it does not eat into the new time: 60 seconds
        // added to 100 left make 160, and added to nothing make 60.
        int left = Math.Max(0, GetBoosterUnlimit(type));
        Unlimit(type, left + num, GainName(changeType), raiseEvent, analyticDatas, left, num);
    }

    /// <param name="num">Seconds from now; 0 ends it.</param>
    public static void SetBoostUnlimit(BoostType type, int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null) =>
        Unlimit(type, num, "BoostForceSet", raiseEvent, analyticDatas, GetBoosterUnlimit(type), num);

    /// <summary>
    /// Shared end of adding and setting. The seconds are the whole time from now, not an addition,
    /// and are reported as the balance after. A kind without a key returns before anything is
    /// saved, fired or reported.
    /// </summary>
    static void Unlimit(BoostType type, int seconds, string eventName, bool raiseEvent, Dictionary<string, object>? datas,
        int before, int change)
    {
        if (UnlimitKey(type) is not { } key) return;
        Wallet.SetString(key, DateTimeUtils.EndAfter(TimeUtils.GetTimeAntiCheat(), seconds));
        if (raiseEvent) EventManager.Fire(new BoostUnlimitChangeEvent());
        BalanceReport.Track(eventName, datas, before, change, seconds, ("boost_type", $"{type}_Unlimit"));
    }

    /// <summary>
    /// Only EARN has a name of its own; boosters converted from cards are reported as BoostPurchase
    /// too.
    /// </summary>
    internal static string GainName(CURRENCY_CHANGE_TYPE changeType) =>
        changeType == CURRENCY_CHANGE_TYPE.EARN ? "BoostEarn" : "BoostPurchase";
}
