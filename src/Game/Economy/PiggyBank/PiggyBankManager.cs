/// <summary>Saves gems for every won level, for the player to buy. A full bank waits only for a while, by the device's clock.</summary>
public static class PiggyBankManager
{
    const string AmountKey = "pg_qty", PackKey = "pg_nextpack_id", EndKey = "pg_timer";
    const string BoughtAtKey = "pg_time_check", ShownKey = "show_pg";
    const int NotificationId = 100000;

    static readonly PerStage<int> added = new(static () => 0);

    /// <summary>What the last win put in.</summary>
    public static int addedValue => added.Value;

    static DataCommon Saved => DataManager.Get().common;
    static DateTime Now => Stage.Current.Clock.DeviceNow;

    /// <summary>Null if the table is empty. Not cached, so it is right after a logout or a choice of saved games too.</summary>
    public static PiggyBankData? GetCurrentPackData()
    {
        var packs = TableManager.Instance.tablePiggyBank.datas;
        int id = Saved.GetInt(PackKey);
        return packs.Find(pack => pack.id == (id == -1 ? 0 : id)) ?? packs.FirstOrDefault();
    }

    public static bool IsUnLock() => GameUtils.IsFeatureUnlocked(GetCurrentPackData()?.unlock_at);
    public static int GetCurrentAmount() => Saved.GetInt(AmountKey);
    public static bool IsFull() => GetCurrentAmount() >= GetCurrentPackData()?.max_amount;

    /// <summary>Seconds until a full bank is emptied; -1 while it is not full.</summary>
    public static int GetTimeRemaining() => DateTimeUtils.SecondsUntil(Saved.GetString(EndKey), Now);

    /// <summary>False for the rest of the day after a purchase. Also empties a full bank whose time has run out.</summary>
    public static bool CanShowPiggyBankButton()
    {
        if (!IsUnLock() || DateTimeUtils.IsToday(Saved.GetString(BoughtAtKey))) return false;
        if (Saved.GetString(EndKey) != "" && GetTimeRemaining() <= 0) Empty();
        return true;
    }

    public static void AddAmount(bool hardLevel)
    {
        if (!CanShowPiggyBankButton() || IsFull()) return;
        var pack = GetCurrentPackData()!;
        added.Value = hardLevel ? pack.add_amount_hard_lvl : pack.add_amount;
        Saved.SetInt(AmountKey, Math.Min(GetCurrentAmount() + addedValue, pack.max_amount));
        if (IsFull()) Saved.SetString(EndKey, DateTimeUtils.GetStringFormatExact(Now.AddSeconds(pack.count_down)));
    }

    public static void OnBuy()
    {
        Empty();
        if (GetCurrentPackData() is { next_pack_id: not -1 } pack) Saved.SetInt(PackKey, pack.next_pack_id);
        Saved.SetString(BoughtAtKey, DateTimeUtils.GetStringFormatExact(Now));
    }

    /// <summary>A step of the map's chain: a full bank opens by itself once.</summary>
    public static Action CanAutoPiggyBankPopup(Action? next) => () =>
    {
        if (!IsWaitingFull || Saved.GetInt(ShownKey) != 0)
        {
            next?.Invoke();
            return;
        }
        Saved.SetInt(ShownKey, 1);
        PopupManager.Instance.OpenPopup(UIConstants.UIPiggyBank, hideCallBack: next);
    };

    /// <summary>Reminds of a full bank while the game sleeps. The offsets count from its end, so negative ones come before it.</summary>
    public static void CheckPushNotification()
    {
        if (!IsWaitingFull) return;
        var rules = TableManager.Instance.tableGlobal;
        int[] offsets = [rules.piggyBankPush1, rules.piggyBankPush2, rules.piggyBankPush3];
        foreach (var (index, offset) in offsets.Index())
            if (GetTimeRemaining() + offset is > 0 and var seconds) Remind(index + 1, seconds);
    }

    static bool IsWaitingFull => IsUnLock() && IsFull() && GetTimeRemaining() > 0;

    static void Remind(int number, int seconds) => LocalNotificationManager.SendReminder(
        seconds, NotificationId, $"piggy_bank_notification{number}", $"layout_noti_piggy{number}", lineLayout: "layout_noti_piggy1");

    static void Empty()
    {
        Saved.SetInt(AmountKey, 0);
        Saved.SetInt(ShownKey, 0);
        Saved.SetString(EndKey, "");
    }
}
