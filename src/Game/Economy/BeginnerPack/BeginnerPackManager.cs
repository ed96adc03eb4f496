/// <summary>One cheap pack for new players, offered once. Its time runs on the device's clock.</summary>
public static class BeginnerPackManager
{
    const string ShownKey = "bp_show", EndKey = "bp_timer", BoughtKey = "bp_bought";

    public static TableBeginnerPack Table => TableManager.Instance.tableBeginnerPack;
    static DataCommon Saved => DataManager.Get().common;
    static DateTime Now => Stage.Current.Clock.DeviceNow;

    public static bool IsUnLock() => GameUtils.IsFeatureUnlocked(Table.unlock_at);
    public static int GetTimeRemaining() => DateTimeUtils.SecondsUntil(Saved.GetString(EndKey), Now);
    public static bool IsBought() => Saved.GetInt(BoughtKey) == 1;
    public static void OnBought() => Saved.SetInt(BoughtKey, 1);
    /// <summary>
    /// All four must hold: a purchase hides the button even with time left, and the end of the time
    /// hides it without a purchase.
    /// </summary>
    public static bool CanShowButton() => IsUnLock() && GetTimeRemaining() > 0 && !IsBought() && Saved.GetInt(ShownKey) != 0;

    /// <summary>A step of the map's chain: it starts the offer.</summary>
    public static Action CanAutoPopup(Action? next) => () =>
    {
        // A locked, bought or already started offer is skipped, and the chain goes on at once.
        if (!IsUnLock() || IsBought() || Saved.GetInt(ShownKey) == 1)
        {
            next?.Invoke();
            return;
        }
        // Flag and end are saved before the popup opens, because its countdown reads that end.
        // With a count_down of 3600, an offer started at 10:00 ends at 11:00.
        Saved.SetInt(ShownKey, 1);
        Saved.SetString(EndKey, DateTimeUtils.GetStringFormatExact(Now.AddSeconds(Table.count_down)));
        // The chain's next step becomes the hide callback, so it waits for this popup.
        Open(POPUP_SHOW_TYPE.AUTO_POP, next);
    };

    public static void Open(POPUP_SHOW_TYPE showType, Action? onHide) =>
        PopupManager.Instance.OpenPopup<UIBeginnerPack>(UIConstants.UIBeginnerPack, popup => popup.Init(showType), hideCallBack: onHide);
}
