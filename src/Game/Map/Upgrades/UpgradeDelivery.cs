using GamePlay;

/// <summary>
/// The last bought level of a hotel item on its way. Gems, coins and ads shorten the wait; the level counts in play once
/// it is claimed.
/// </summary>
public sealed class UpgradeDelivery(int hotelId, int itemId)
{
    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    /// <summary>In this mode an ad halves the time left, and the price follows the countdown.</summary>
    public static bool IsHalving => Rules.enableWatchAdsDouble == 1;

    DataUpgrade Record => DataManager.Get().GetDataUpgrade(hotelId);
    UpgradeModel Saved => Record.GetModel(itemId);
    UpgradeData? Row => UpgradeManager.GetUpgradeDatas(hotelId)?.Find(itemId, Saved.level);

    /// <summary>A tutorial shows how not to wait, and pays for it.</summary>
    public bool IsGift { get; init; }

    /// <summary>Ready to be claimed.</summary>
    public bool IsDue => Row is { } row && UpgradeUtils.IsDue(Saved, row);

    /// <summary>Neither here nor taken over yet.</summary>
    bool IsUnderWay => !IsDue && Saved.claim_dv == 0;
    public double SecondsLeft => Math.Max(0, ((UpgradeUtils.GetDelivery(Saved) ?? default) - Stage.Current.Clock.DeviceNow).TotalSeconds);

    /// <summary>Gems for having it now; 0 when they are not asked for.</summary>
    public int Gems => Row is not { } row || IsGift ? 0
        : IsHalving ? CalculateGemDeliveryCost(row.timeDelivery, (int)SecondsLeft)
        : Math.Max(0, row.gemDelivery - Rules.upgradeGemCostDecrease * Saved.w_ad);

    /// <summary>Coins for having it now.</summary>
    public int Coins => Row is not { } row || IsGift || IsHalving ? 0
        : Math.Max(0, row.coinDelivery - Rules.upgradeCoinCostDecrease * Saved.w_ad);

    /// <summary>About a gem for each quarter of an hour left, and never less than one.</summary>
    public static int CalculateGemDeliveryCost(int timeDelivery, int totalSecs)
    {
        // Prices were set with these single steps; another order gives other prices.
        float whole = timeDelivery / 60f / 15f, passed = (timeDelivery - totalSecs) / 60f / 15f;
        return Math.Max(1, (int)MathF.Ceiling(whole - passed));
    }

    /// <summary>Pays for having it now. False when the player cannot. What is here already costs nothing more.</summary>
    public bool SpeedUp()
    {
        if (!IsUnderWay) return true;
        var (gems, coins) = (Gems, Coins);
        if (CurrencyManager.GetCoin(hotelId) < coins || CurrencyManager.GetGem() < gems) return false;
        Change(saved => saved.time_dv = DateTimeUtils.GetStringFormatExact(DateTime.MinValue));
        CurrencyManager.CostCoin(hotelId, coins, Reason(TRACK_EVENT_NAME.UPGRADE_SPEED_UP, itemId));
        CurrencyManager.CostGem(gems, Reason(TRACK_EVENT_NAME.UPGRADE_SPEED_UP, itemId));
        return true;
    }

    /// <summary>A watched ad takes its time off.</summary>
    public void WatchAdSuccess()
    {
        if (!IsUnderWay || UpgradeUtils.GetDelivery(Saved) is not { } end) return;
        int cut = IsHalving && SecondsLeft > Rules.upgradeTimeEndWatchAdsDouble ? (int)SecondsLeft / 2 : Rules.upgradeTimeDecrease;
        Change(saved =>
        {
            saved.w_ad++;
            saved.time_dv = DateTimeUtils.GetStringFormatExact(end.AddSeconds(-cut));
        });
    }

    /// <summary>From now on the new level counts in play.</summary>
    public void Claim() => Change(static saved => (saved.claim_dv, saved.w_ad) = (1, 0));

    void Change(Action<UpgradeModel> change)
    {
        var saved = Saved;
        change(saved);
        Record.SaveModel(saved);
    }

    internal static Dictionary<string, object> Reason(TRACK_EVENT_NAME changeType, int itemId)
    {
        var reason = GameAnalytics.Purchase(changeType);
        reason["detail"] = itemId;
        return reason;
    }
}
