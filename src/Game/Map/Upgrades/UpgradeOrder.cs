/// <summary>The next level of a hotel item, for sale. Gems can make up for missing coins.</summary>
public sealed class UpgradeOrder(int hotelId, UpgradeData next)
{
    /// <summary>Coins that the hotel's purse lacks.</summary>
    public int MissingCoins => Math.Max(0, next.costCoin - CurrencyManager.GetCoin(hotelId));

    /// <summary>The gems it costs now, with those for the missing coins.</summary>
    public int Gems => next.costGem + (int)MathF.Ceiling((float)MissingCoins / Math.Max(1,
        UpgradeManager.GetUpgradeDatas(hotelId)?.exchangeRate ?? 1));

    /// <summary>Pays, with all the coins there are if need be, and starts the delivery. False when there are not enough gems.</summary>
    public bool Buy()
    {
        int gems = Gems, missing = MissingCoins;
        if (CurrencyManager.GetGem() < gems) return false;

        var record = DataManager.Get().GetDataUpgrade(hotelId);
        var saved = record.GetModel(next.id);
        saved.level++;
        (saved.claim_dv, saved.w_ad) = (0, 0);
        saved.time_dv = DateTimeUtils.GetStringFormatExact(Stage.Current.Clock.DeviceNow.AddSeconds(next.timeDelivery));
        record.SaveModel(saved);

        CurrencyManager.CostGem(gems, Reason(missing > 0));
        CurrencyManager.CostCoin(hotelId, next.costCoin - missing, Reason(missing > 0));
        AchievementManager.AddSpendCoinUpgrade(next.costCoin);
        return true;
    }

    Dictionary<string, object> Reason(bool converted)
    {
        var reason = UpgradeDelivery.Reason(TRACK_EVENT_NAME.UPGRADE, next.id);
        reason["is_convert"] = converted ? "1" : "0";
        return reason;
    }
}
