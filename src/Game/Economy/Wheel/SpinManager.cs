using GamePlay;

/// <summary>What a spin of the lucky wheel costs and brings. The price rises through the day.</summary>
public static class SpinManager
{
    const string KeyCountSpin = "csp", KeyPriceSpinBefore = "psb", KeyTimeSpin = "tsp";

    static DataItemBase Saved => DataManager.Get().common;
    static DateTime Now => Stage.Current.Clock.DeviceNow;
    static TableSpinWheel Table => TableManager.Instance.tableSpin;

    public static int GetPriceToSpin()
    {
        int spins = Saved.GetInt(KeyCountSpin);
        return spins < Table.price.Count ? Table.price[spins] : Saved.GetInt(KeyPriceSpinBefore) + Table.priceUp * (spins - 1);
    }

    /// <summary>Takes the price and silently grants a slice at once, so that quitting during the turn loses nothing.</summary>
    /// <returns>The index of the slice.</returns>
    public static int Spin(int price)
    {
        CurrencyManager.CostCoin(GamePlayManager.currentHotel, price,
            new() { ["change_type"] = "SpinWheel", ["level"] = 1, ["location"] = "Map" });
        Save(price, Saved.GetInt(KeyCountSpin) + 1);
        int slice = GetIndexRewardFromRand(Stage.Current.Random.Next(100));
        GameUtils.SaveListGameRewardItem(Table.spinData[slice].rewards, raiseEvent: false,
            new() { ["change_type"] = TRACK_EVENT_NAME.SPIN_WHEEL, ["location"] = "Map" });
        return slice;
    }

    public static int GetIndexRewardFromRand(int randValue) => Table.spinData.FindIndex(slice => slice.percentTo >= randValue);

    public static void CheckResetNewDay()
    {
        if (DateTimeUtils.Parse(Saved.GetString(KeyTimeSpin)) is { } last && DateTimeUtils.IsAnotherDay(last, Now))
            Save(price: 0, spins: 0);
    }

    static void Save(int price, int spins)
    {
        Saved.SetString(KeyTimeSpin, DateTimeUtils.GetStringFormatExact(Now));
        Saved.SetInt(KeyPriceSpinBefore, price);
        Saved.SetInt(KeyCountSpin, spins);
    }
}
