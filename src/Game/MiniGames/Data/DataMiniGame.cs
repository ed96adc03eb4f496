/// <summary>Tickets, stones, rubies, boosters and records of the mini-games.</summary>
public sealed class DataMiniGame() : DataItemBase("minigame")
{
    static DataMiniGame Saved => DataManager.Get().minigame;

    public int Ruby { get => GetInt("ruby", 0); set => SetInt("ruby", value); }
    public int Stone { get => GetInt("stone", 0); set => SetInt("stone", value); }

    /// <summary>May go beyond the number up to which tickets come back with time.</summary>
    public int Ticket
    {
        get => GetInt("ticket", TableManager.Instance.tableGlobal.ticketMiniGameMax);
        set => SetInt("ticket", value);
    }

    public int MiniGameAddTube { get => GetMiniGameBoosterQuantity(BoostType.MiniGameAddTube); set => SetInt("add_tube", value); }

    public static int GetNumRuby() => Saved.Ruby;
    public static int GetNumStone() => Saved.Stone;
    public static int GetTicket() => Saved.Ticket;

    public static void AddRuby(int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null) =>
        Change("RubyChange", new RubyChangeEvent(), Saved.Ruby, Saved.Ruby += num, num, raiseEvent, analyticDatas);

    public static void AddStone(int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null) =>
        Change("StoneChange", new StoneChangeEvent(), Saved.Stone, Saved.Stone += num, num, raiseEvent, analyticDatas);

    public static void AddTicket(int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null) =>
        Change("TicketMiniGameChange", new TicketMiniGameChangeEvent(), Saved.Ticket, Saved.Ticket += num, num, raiseEvent, analyticDatas);

    // Callers compare with the balance first. Only developers spend a negative amount, which adds.

    public static void CostRuby(int num, Dictionary<string, object>? analyticDatas = null) =>
        Spend("RubyChange", new RubyChangeEvent(), Saved.Ruby, Saved.Ruby -= num, num, analyticDatas);

    public static void CostStone(int num, Dictionary<string, object>? analyticDatas = null) =>
        Spend("StoneChange", new StoneChangeEvent(), Saved.Stone, Saved.Stone -= num, num, analyticDatas);

    public static void CostTicket(int num, Dictionary<string, object>? analyticDatas = null) =>
        Spend("TicketMiniGameChange", new TicketMiniGameChangeEvent(), Saved.Ticket, Saved.Ticket -= num, num, analyticDatas);

    static void Spend<T>(string eventName, T notice, int before, int after, int num, Dictionary<string, object>? datas) where T : struct
    {
        datas ??= [];
        (datas["isCheat"], datas["cheat_value"]) = num < 0 ? ("1", num.ToString()) : ("0", "0");
        Change(num < 0 ? eventName + "_Cheat" : eventName, notice, before, after, num < 0 ? before : num, true, datas);
    }

    static void Change<T>(string eventName, T notice, int before, int after, int change, bool raiseEvent,
        Dictionary<string, object>? datas) where T : struct
    {
        if (raiseEvent) EventManager.Fire(notice);
        BalanceReport.Track(eventName, datas, before, change, after);
    }

    static string? BoosterKey(BoostType type) => type switch
    {
        BoostType.MiniGameReset => "reset",
        BoostType.MiniGameUndo => "undo",
        BoostType.MiniGameAddTube => "add_tube",
        BoostType.MiniGameHint => "hint",
        _ => null,
    };

    public static int GetMiniGameBoosterQuantity(BoostType type) => BoosterKey(type) is { } key ? Saved.GetInt(key, 3) : 0;

    public static void AddMiniGameBooster(BoostType type, int num, bool raiseEvent = true,
        Dictionary<string, object>? analyticDatas = null, CURRENCY_CHANGE_TYPE changeType = CURRENCY_CHANGE_TYPE.EARN)
    {
        int before = GetMiniGameBoosterQuantity(type);
        if (BoosterKey(type) is { } key) Saved.SetInt(key, before + num);
        if (raiseEvent) EventManager.Fire(new BoostChangeEvent());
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
        if (num >= 0) BalanceReport.Track("BoostSpentMiniGame", analyticDatas, before, num, after);
        else BalanceReport.Track("BoostSpent_Cheat", analyticDatas, before, before, after, ("isCheat", "1"), ("cheat_value", $"{num}"));
    }
}
