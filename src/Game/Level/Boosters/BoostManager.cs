using GamePlay;

/// <summary>Which boosters may be used, which are taken into a level, and when a timed unlimited one begins or runs out.</summary>
public sealed class BoostManager : SingletonPersistent<BoostManager>
{
    const float CheckInterval = .5f;

    /// <summary>Those that are taken into a level. All of them can be unlimited for a time.</summary>
    static readonly BoostType[] taken = [BoostType.SuperStaff, BoostType.SuperMachines, BoostType.DoubleIncome];

    /// <summary>The unlimited ones that the level knows of.</summary>
    readonly HashSet<BoostType> announced = [];
    Routine? checkRoutine;

    protected override void OnStart()
    {
        this.ListenUntilDestroyed<BoostUnlimitChangeEvent>(OnUnlimitChange);
        DoCheckFireEvent();
    }

    void OnUnlimitChange(BoostUnlimitChangeEvent e) => DoCheckFireEvent();

    public void DoCheckFireEvent()
    {
        if (checkRoutine is not { Running: true }) checkRoutine = this.InvokeRepeatingSafe(Check, 0, CheckInterval);
    }

    void Check()
    {
        foreach (var type in taken)
        {
            bool active = IsUnlimited(type);
            if (active ? announced.Add(type) : announced.Remove(type))
                EventManager.Fire(new BoostUnlimitGPChangeEvent { boostType = type, hasUnlimit = active });
        }
    }

    static bool IsUnlimited(BoostType type) => CurrencyManager.GetBoosterUnlimit(type) > 0;

    /// <summary>The booster's level has been reached in its hotel, which must be unlocked by name, hotel 1 too.</summary>
    public static bool IsUnLock(BoostType type)
    {
        if (TableManager.Instance.tableBooster.GetBoostData(type) is not { } row) return false;
        var hotel = DataManager.Get().GetDataHotel(row.hotelId);
        return hotel.UnLock == 1 && hotel.Level >= row.unlockAtLvl - 1;
    }

    /// <summary>From which level on it can be used.</summary>
    public static string UnlockText(BoostType type) =>
        TableManager.Instance.tableBooster.GetBoostData(type) is not { } row ? ""
        : I18nExtension.GetTextI18n("Booster/unlock_at", new Dictionary<string, string>
        {
            ["LEVEL"] = $"{row.unlockAtLvl}",
            ["HOTEL_NAME"] = GameUtils.GetHotelName(row.hotelId),
        });

    /// <summary>Picks a booster for the next level, or leaves it at home.</summary>
    public static void OnUseOrUnUse(BoostType type, bool isUse, bool isUnlimit) => GamePlayManager.boostData.Set(type, isUse, isUnlimit);

    /// <summary>For a level that begins without a choice: only what is unlimited comes along.</summary>
    public static void CheckUsingInfiniteBoost()
    {
        foreach (var type in taken) OnUseOrUnUse(type, IsUnlimited(type), IsUnlimited(type));
    }

    /// <summary>Takes a booster that was picked for a level from the stock.</summary>
    /// <param name="detail">Names the popup in the wallet's report, if it has a name there.</param>
    public static void SpendPicked(BoostType type, string? detail)
    {
        var report = new Dictionary<string, object> { ["location"] = GameAnalytics.GetTrackingLocation() };
        if (detail != null) report["detail"] = detail;
        report["gameplay_mode"] = GamePlayManager.currentMode.ToString();
        CurrencyManager.MinusBooster(type, 1, report);
    }
}
