/// <summary>
/// The player's wallet. Each change is announced on the event bus and reported to analytics, with the caller's own
/// dictionary of where and why. Nobody here keeps a balance from going below zero: compare before you spend. A negative
/// price takes everything, which only developers do.
/// </summary>
public static partial class CurrencyManager
{
    static DataCurrency Wallet => DataManager.Get().currency;

    public static int GetGem() => Wallet.Gems;

    public static void AddGem(int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null)
    {
        int before = Wallet.Gems;
        Wallet.Gems += num;
        ChapterManager.CountGemEarn(num);
        if (raiseEvent) EventManager.Fire(new GemChangeEvent());
        BalanceReport.Track("GemChange", analyticDatas, before, num, GetGem());
    }

    public static void SetGem(int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null)
    {
        int before = Wallet.Gems;
        Wallet.Gems = num;
        if (raiseEvent) EventManager.Fire(new GemChangeEvent());
        BalanceReport.Track("GemForceSet", analyticDatas, before, num, GetGem());
    }

    public static void CostGem(int num, Dictionary<string, object>? analyticDatas = null)
    {
        int before = Wallet.Gems, spent = num < 0 ? before : num;
        Wallet.Gems -= spent;
        DailyQuestManager.AddScoreGem(Math.Max(num, 0));
        ChapterManager.CountGemSpend(Math.Max(num, 0));
        EventManager.Fire(new GemChangeEvent());
        analyticDatas ??= [];
        (analyticDatas["isCheat"], analyticDatas["cheat_value"]) = ("0", "0");
        TrackSpent("GemChange", analyticDatas, num, before, spent, GetGem());
    }

    /// <summary>Each hotel has a purse of its own.</summary>
    public static int GetCoin(int hotelId)
    {
        var data = DataManager.Get();
        // Once there was one purse a region; what is left in the first one belongs to hotel 1.
        if (hotelId == 1 && data.GetCoinRegion(1) is > 0 and var old)
        {
            data.AddCoin(1, old);
            data.SetCoinRegion(1, 0);
        }
        return data.GetCoin(hotelId);
    }

    public static void AddCoin(int hotelId, int num, bool raiseEvent = true, Dictionary<string, object>? analyticDatas = null)
    {
        int before = GetCoin(hotelId);
        DataManager.Get().AddCoin(hotelId, num);
        BalanceReport.Track("CoinChange", analyticDatas, before, num, GetCoin(hotelId), ("hotel_id", hotelId.ToString()));
        if (raiseEvent) EventManager.Fire(new CoinChangeEvent());
    }

    public static void SetCoin(int hotelId, int num, Dictionary<string, object>? analyticDatas = null)
    {
        int before = GetCoin(hotelId);
        DataManager.Get().SetCoin(hotelId, num);
        EventManager.Fire(new CoinChangeEvent());
        BalanceReport.Track("CoinForceSet", analyticDatas, before, num, GetCoin(hotelId), ("hotel_id", hotelId.ToString()));
    }

    public static void CostCoin(int hotelId, int num, Dictionary<string, object>? analyticDatas = null)
    {
        int before = GetCoin(hotelId), spent = num < 0 ? before : num;
        DataManager.Get().CostCoin(hotelId, spent);
        EventManager.Fire(new CoinChangeEvent());
        TrackSpent("CoinChange", analyticDatas, num, before, spent, GetCoin(hotelId), ("hotel_id", hotelId.ToString()));
    }

    /// <summary>The first unlocked hotel whose purse holds that much; -1 when none does.</summary>
    public static int GetEnoughCoinHotelId(int num) =>
        HotelDataManager.GetListMapData()
            .Find(m => DataManager.Get().GetDataHotel(m.hotel_id).UnLock == 1 && GetCoin(m.hotel_id) >= num)?.hotel_id ?? -1;

    /// <summary>How much the player owns of what a reward gives; seconds for unlimited lives.</summary>
    public static int GetGameRewardQuantity(RewardType type, int hotel_id) => type switch
    {
        RewardType.Coin => GetCoin(hotel_id == -1 ? GameUtils.GetNewestHotelId() : hotel_id),
        RewardType.Gem => GetGem(),
        RewardType.InfiniteLives => HeartManager.GetUnlimitTime(),
        RewardType.HEART => HeartManager.GetHeart(),
        RewardType.CARD_FASHION => GetFashionCard(),
        RewardType.CARD_DECO => GetCardDeco(),
        RewardType.RUBY => DataMiniGame.GetNumRuby(),
        RewardType.MINI_GAME_STONE => DataMiniGame.GetNumStone(),
        _ when RewardKinds.BoosterOf(type) is { } booster => GetBoosterQuantity(booster),
        _ => 0,
    };

    /// <summary>After changes that were made without a word.</summary>
    public static void RaiseCurrencyEvent()
    {
        EventManager.Fire(new CoinChangeEvent());
        EventManager.Fire(new BoostChangeEvent());
        EventManager.Fire(new GemChangeEvent());
        EventManager.Fire(new FashionCardChangeEvent());
        EventManager.Fire(new BoostUnlimitChangeEvent());
        EventManager.Fire(new RubyChangeEvent());
    }

    /// <summary>A spend that was asked to take everything is reported under a name of its own.</summary>
    static void TrackSpent(string eventName, Dictionary<string, object>? datas, int asked, int before, int spent, int after,
        params ReadOnlySpan<(string, object)> more)
    {
        datas ??= [];
        if (asked < 0) (datas["isCheat"], datas["cheat_value"], eventName) = ("1", asked.ToString(), eventName + "_Cheat");
        BalanceReport.Track(eventName, datas, before, spent, after, more);
    }
}
