/// <summary>Packs that pay gems every day. Their dates are the server's, so turning the device's clock claims nothing early.</summary>
public static class VipPackManager
{
    const string BoughtKey = "vpack", EndKey = "vpack_time", BuyTimeKey = "vpack_time_buy";
    const string CountKey = "vpack_claim_count", NextClaimKey = "vpack_claim_time", LastDayKey = "vp_claim_last_day";
    const string IntroducedKey = "tut_vip";

    /// <summary>The map has opened the popup since the last purchase or claim of this run.</summary>
    static readonly PerSave<bool> autoPopup = new(static () => false);

    public static TableVipPack Table => TableManager.Instance.tableVipPack;
    static DataCommon Saved => DataManager.Get().common;
    static DateTime Now => TimeUtils.GetStableServerTime();

    public static bool IsBuy(int pack_id) => Saved.GetInt(BoughtKey + pack_id) == 1;
    public static bool IsUnLock() => GameUtils.IsFeatureUnlocked(Table.unlock_at) || IsBuy(1) || IsBuy(2);

    public static string GetTimeBuy(int pack_id) => Saved.GetString(BuyTimeKey + pack_id);
    public static string GetTimeEnd(int pack_id) => Saved.GetString(EndKey + pack_id);
    public static int GetTimeRemaining(int pack_id) => DateTimeUtils.SecondsUntil(GetTimeEnd(pack_id), Now);
    public static int GetTimeNextClaim(int pack_id) => DateTimeUtils.SecondsUntil(Saved.GetString(NextClaimKey + pack_id), Now);
    public static int GetTotalClaimed(int pack_id) => Saved.GetInt(CountKey + pack_id);
    public static bool IsClaimLastDay(int pack_id) => Saved.GetInt(LastDayKey + pack_id) == 1;

    /// <summary>Whole days until the end of the period's last day.</summary>
    public static int GetTotalClaimRemaing(int pack_id) =>
        DateTimeUtils.Parse(GetTimeEnd(pack_id)) is { } end ? (EndOfDay(end) - Now).Days : 0;

    /// <summary>The period runs and has claims left. Otherwise the pack is for sale.</summary>
    public static bool IsRunning(VipPackData pack) =>
        GetTimeRemaining(pack.id) > 0 && GetTotalClaimed(pack.id) < pack.total_claim && !IsClaimLastDay(pack.id);

    public static bool CanClaim(VipPackData pack) => TimeUtils.useServerTime && IsRunning(pack) && GetTimeNextClaim(pack.id) <= 0;

    public static bool HasClaimAvailable() => IsClaimWaiting(Table.vipPack1) || IsClaimWaiting(Table.vipPack2);

    static bool IsClaimWaiting(VipPackData pack) => IsRunning(pack) && GetTimeNextClaim(pack.id) < 0;

    /// <summary>Starts a new period. The first claim comes after one interval.</summary>
    public static void OnBuy(VipPackData pack)
    {
        Saved.SetInt(BoughtKey + pack.id, 1);
        SaveDate(EndKey + pack.id, Now.AddSeconds(pack.time_end));
        SaveDate(BuyTimeKey + pack.id, Now);
        Saved.SetInt(CountKey + pack.id, 0);
        Saved.SetInt(LastDayKey + pack.id, 0);
        StartInterval(pack);
    }

    public static void OnClaim(VipPackData pack)
    {
        bool isLast = pack.time_next_claim == -1
            ? DateTimeUtils.Parse(GetTimeEnd(pack.id))?.Date == Now.Date
            : GetTimeRemaining(pack.id) <= pack.time_next_claim;
        if (isLast) Saved.SetInt(LastDayKey + pack.id, 1);
        Saved.SetInt(CountKey + pack.id, GetTotalClaimed(pack.id) + 1);
        StartInterval(pack);
        GameAnalytics.TrackEvent("VIP_PACK_CLAIM", new() { ["detail"] = $"{pack.id}", ["des"] = $"{GetTotalClaimed(pack.id)}" });
    }

    /// <summary>A step of the map's chain: it introduces the packs once, and later shows that a claim is waiting.</summary>
    public static Action CanAutoPopup(Action? next) => () =>
    {
        var tutorial = DataManager.Get().tutorial;
        bool isNew = tutorial.GetInt(IntroducedKey) == 0;
        if (!IsUnLock() || !TimeUtils.useServerTime || autoPopup.Value || !(isNew || HasClaimAvailable()))
        {
            next?.Invoke();
            return;
        }
        autoPopup.Value = true;
        if (isNew) tutorial.SetInt(IntroducedKey, 1);
        PopupManager.Instance.OpenPopup(UIConstants.UIVipPack, hideCallBack: next);
    };

    static void StartInterval(VipPackData pack)
    {
        SaveDate(NextClaimKey + pack.id, pack.time_next_claim == -1 ? EndOfDay(Now) : Now.AddSeconds(pack.time_next_claim));
        autoPopup.Value = false;
    }

    static void SaveDate(string key, DateTime date) => Saved.SetString(key, DateTimeUtils.GetStringFormatExact(date));
    static DateTime EndOfDay(DateTime time) => time.Date.AddDays(1).AddSeconds(-1);
}
