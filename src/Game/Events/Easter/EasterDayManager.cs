/// <summary>The offer of the season. It can be bought once.</summary>
public static class EasterDayManager
{
    const string ShownKey = "sh_easter_pack", BoughtKey = "b_easter_pack";

    static readonly PerSave<bool> called = new(static () => false);

    /// <summary>It has opened by itself in this run, for this saved game.</summary>
    public static ref bool autoPopupCalled => ref called.Value;

    static TableEasterDay Offer => TableManager.Instance.tableEasterDay;
    static DataCommon Saved => DataManager.Get().common;
    static bool WasShown => Saved.GetInt(ShownKey) == 1;
    static bool IsForSale => Offer.enable != 0 && TimeUtils.useServerTime && GetTimeStart() <= 0 && GetTimeRemaining() > 0
        && GameUtils.IsFeatureUnlocked(Offer.unlock) && !IsBought();

    /// <summary>In seconds. An end that cannot be read has passed.</summary>
    public static int GetTimeRemaining() => (int)(ServerTime.SecondsUntil(Offer.time_end) ?? -1);

    /// <summary>In seconds. A start that cannot be read is still to come.</summary>
    public static int GetTimeStart() => (int)(ServerTime.SecondsUntil(Offer.time_start) ?? 9999);

    public static bool IsBought() => Saved.GetInt(BoughtKey) == 1;
    public static void OnBuy() => Saved.SetInt(BoughtKey, 1);
    public static bool CanShowButton() => IsForSale && WasShown;

    /// <summary>A step of the map's chain: once a run.</summary>
    public static Action CanAutoPopup(Action? next) => () =>
    {
        if (autoPopupCalled || !IsForSale)
        {
            next?.Invoke();
            return;
        }
        PopupManager.Instance.OpenPopup(UIConstants.UIEasterDay, hideCallBack: next);
        autoPopupCalled = true;
        Saved.SetInt(ShownKey, 1);
    };
}
