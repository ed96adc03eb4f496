using GamePlay;

/// <summary>What a spin of the lucky wheel costs and brings. The price rises through the day.</summary>
public static class SpinManager
{
    const string KeyCountSpin = "csp", KeyPriceSpinBefore = "psb", KeyTimeSpin = "tsp";

    static DataItemBase Saved => DataManager.Get().common;
    static TableSpinWheel Table => TableManager.Instance.tableSpin;

    public static int GetPriceToSpin()
    {
        CheckResetNewDay();
        int spins = Saved.GetInt(KeyCountSpin);
        int price = spins < Table.price.Count ? Table.price[spins] : Saved.GetInt(KeyPriceSpinBefore) + Table.priceUp * (spins - 1);
        return Math.Max(0, price);
    }

    /// <summary>Takes the price and silently grants a slice at once, so that quitting during the turn loses nothing.</summary>
    /// <returns>The index of the slice; -1 if the table gives none, and then nothing is paid.</returns>
    public static int Spin()
    {
        int slice = GetIndexRewardFromRand(Stage.Current.Random.Next(100));
        if (slice == -1) return slice;
        int price = GetPriceToSpin();
        CurrencyManager.CostCoin(GamePlayManager.currentHotel, price,
            new() { ["change_type"] = "SpinWheel", ["level"] = 1, ["location"] = "Map" });
        Save(price, Saved.GetInt(KeyCountSpin) + 1);
        GameUtils.SaveListGameRewardItem(Table.spinData[slice].rewards, raiseEvent: false,
            new() { ["change_type"] = TRACK_EVENT_NAME.SPIN_WHEEL, ["location"] = "Map" });
        return slice;
    }

    public static int GetIndexRewardFromRand(int randValue) => Table.spinData.FindIndex(slice => slice.percentTo >= randValue);

    public static void CheckResetNewDay() => DailyReset.Check(KeyTimeSpin, static () => Save(price: 0, spins: 0));

    static void Save(int price, int spins)
    {
        Saved.SetInt(KeyPriceSpinBefore, price);
        Saved.SetInt(KeyCountSpin, spins);
    }
}
