/// <summary>Tickets, stones, rubies, boosters and records of the mini-games.</summary>
public sealed class DataMiniGame() : DataItemBase("minigame")
{
    static DataMiniGame Saved => DataManager.Get().minigame;

    public int Ruby { get => GetInt("ruby", 0); set => SetInt("ruby", value); }
    public int Stone { get => GetInt("stone", 0); set => SetInt("stone", value); }

    /// <summary>May go beyond the number up to which tickets come back with time.</summary>
    public int Ticket
    {
        // A save without this key starts with the full number of tickets.
        get => GetInt("ticket", TableManager.Instance.tableGlobal.ticketMiniGameMax);
        set => SetInt("ticket", value);
    }

    /// <summary>
    /// The setter writes the key that BoosterKey gives for this type, so the two strings must stay
    /// equal or reads and writes part ways.
    /// </summary>
    public int MiniGameAddTube { get => GetMiniGameBoosterQuantity(BoostType.MiniGameAddTube); set => SetInt("add_tube", value); }

    public static int GetNumRuby() => Saved.Ruby;
    public static int GetNumStone() => Saved.Stone;
    public static int GetTicket() => Saved.Ticket;

    public static void AddRuby(int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null)
    {
        Saved.Ruby += num;
        // The balance is already changed here, so the one before is worked back: 5 rubies added to
        // 10 give 15, reported as 10, 5, 15.
        Announce<RubyChangeEvent>("RubyChange", Saved.Ruby - num, num, Saved.Ruby, raiseEvent, analyticDatas);
    }

    public static void AddStone(int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null)
    {
        Saved.Stone += num;
        Announce<StoneChangeEvent>("StoneChange", Saved.Stone - num, num, Saved.Stone, raiseEvent, analyticDatas);
    }

    public static void AddTicket(int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null)
    {
        Saved.Ticket += num;
        Announce<TicketMiniGameChangeEvent>("TicketMiniGameChange", Saved.Ticket - num, num, Saved.Ticket, raiseEvent, analyticDatas);
    }

    // Callers compare with the balance first. Only developers spend a negative amount, which adds.

    public static void CostRuby(int num, Dictionary<string, object>? analyticDatas = null)
    {
        Saved.Ruby -= num;
        AnnounceSpent<RubyChangeEvent>("RubyChange", num, Saved.Ruby, analyticDatas);
    }

    public static void CostStone(int num, Dictionary<string, object>? analyticDatas = null)
    {
        Saved.Stone -= num;
        AnnounceSpent<StoneChangeEvent>("StoneChange", num, Saved.Stone, analyticDatas);
    }

    public static void CostTicket(int num, Dictionary<string, object>? analyticDatas = null)
    {
        Saved.Ticket -= num;
        AnnounceSpent<TicketMiniGameChangeEvent>("TicketMiniGameChange", num, Saved.Ticket, analyticDatas);
    }

    /// <summary>
    /// Reports a cost that has already been taken off the balance. A negative cost goes out under
    /// the name with "_Cheat" and gives the balance before as its change. With 10 rubies,
    /// CostRuby(-5) leaves 15, so before is 15 + -5 = 10, the change is 10 and cheat_value is "-5".
    /// </summary>
    static void AnnounceSpent<T>(string eventName, int num, int after, Dictionary<string, object>? datas) where T : struct
    {
        bool isCheat = num < 0;
        int before = after + num;
        // A dictionary passed by the caller is written to, not copied, so the caller sees the two
        // added keys.
        datas ??= [];
        datas["isCheat"] = isCheat ? "1" : "0";
        datas["cheat_value"] = isCheat ? num.ToString() : "0";
        Announce<T>(isCheat ? eventName + "_Cheat" : eventName, before, isCheat ? before : num, after, raiseEvent: true, datas);
    }

    /// <summary>
    /// The event carries no amounts and its listeners read the balance themselves, so the new
    /// balance must be saved before this is called. With raiseEvent false only the event is left
    /// out; the report is still sent.
    /// </summary>
    static void Announce<T>(string eventName, int before, int change, int after, bool raiseEvent, Dictionary<string, object>? datas)
        where T : struct
    {
        if (raiseEvent) EventManager.Fire(new T());
        BalanceReport.Track(eventName, datas, before, change, after);
    }

    /// <summary>
    /// The save key of a mini-game booster, or null for any other type. With null, the quantity
    /// reads as 0 and additions and costs save nothing.
    /// </summary>
    static string? BoosterKey(BoostType type) => type switch
    {
        BoostType.MiniGameReset => "reset",
        BoostType.MiniGameUndo => "undo",
        BoostType.MiniGameAddTube => "add_tube",
        BoostType.MiniGameHint => "hint",
        _ => null,
    };

    /// <summary>
    /// A booster with no saved count starts at 3, so the first AddMiniGameBooster of 2 saves 5.
    /// </summary>
    public static int GetMiniGameBoosterQuantity(BoostType type) => BoosterKey(type) is { } key ? Saved.GetInt(key, 3) : 0;

    public static void AddMiniGameBooster(BoostType type, int num, bool raiseEvent = true,
        Dictionary<string, object>? analyticDatas = null, CURRENCY_CHANGE_TYPE changeType = CURRENCY_CHANGE_TYPE.EARN)
    {
        int before = GetMiniGameBoosterQuantity(type);
        if (BoosterKey(type) is { } key) Saved.SetInt(key, before + num);
        if (raiseEvent) EventManager.Fire(new BoostChangeEvent());
        // The count is read again instead of computed, so a type without a key reports 0 before
        // and 0 after, whatever num is.
        BalanceReport.Track(CurrencyManager.GainName(changeType), analyticDatas, before, num, GetMiniGameBoosterQuantity(type),
            ("boost_type", type.ToString()));
    }

    /// <summary>Callers compare with the count first. Only developers spend a negative amount, which adds.</summary>
    public static void MinusBooster(BoostType type, int num, Dictionary<string, object>? analyticDatas = null)
    {
        int before = GetMiniGameBoosterQuantity(type);
        if (BoosterKey(type) is { } key) Saved.SetInt(key, before - num);
        EventManager.Fire(new BoostChangeEvent());

        analyticDatas ??= [];
        analyticDatas["boost_type"] = type.ToString();
        analyticDatas["game_current_play"] = MiniGameController.Instance.IsPlaying() ? MiniGameController.GameName : "none";
        int after = GetMiniGameBoosterQuantity(type);
        // A spend of zero counts as a normal one. A negative num is reported as a cheat with the
        // count before as its change: -2 at a count of 3 gives 3, 3, 5.
        if (num >= 0) BalanceReport.Track("BoostSpentMiniGame", analyticDatas, before, num, after);
        else BalanceReport.Track("BoostSpent_Cheat", analyticDatas, before, before, after, ("isCheat", "1"), ("cheat_value", $"{num}"));
    }
}
