/// <summary>What the player owns apart from the hotels' coins. <see cref="CurrencyManager"/> changes it.</summary>
public sealed class DataCurrency() : DataItemBase("cr")
{
    static readonly Dictionary<BoostType, (string Key, int First)> boosters = new()
    {
        [BoostType.SuperStaff] = ("spstaff", 3),
        [BoostType.Rocket] = ("rocket", 3),
        [BoostType.Genie] = ("genie", 3),
        [BoostType.SuperMachines] = ("spmc", 3),
        [BoostType.DoubleIncome] = ("db_income", 3),
        [BoostType.InfiniteLives] = ("inf_live", 3),
        [BoostType.CardSuperStaff] = ("c_spst", 0),
        [BoostType.CardSuperMachine] = ("c_spmc", 0),
        [BoostType.CardDoubleIncome] = ("c_income", 0),
        [BoostType.CardRocket] = ("c_rocket", 0),
        [BoostType.CardGenie] = ("c_genie", 0),
    };

    public int Gems
    {
        get => GetInt("pg");
        set
        {
            SetInt("pg", value);
            GameAnalytics.SetAllUserProperty("GEM", value.ToString());
        }
    }

    public int Hearts
    {
        get => GetInt("heart", TableManager.Instance.tableGlobal.heartMax);
        set
        {
            SetInt("heart", value);
            EventManager.Fire(new HeartChangeEvent());
        }
    }

    public int FashionCard { get => GetInt("fc", 0); set => SetInt("fc", value); }
    public int CardDeco { get => GetInt("card_deco", 1); set => SetInt("card_deco", value); }

    /// <summary>Purchases with money; whoever has made one sees no more ads between levels.</summary>
    public int TotalBuyIAP { get => GetInt("b_iap", 0); set => SetInt("b_iap", value); }
    public float TotalMoneySpent { get => GetFloat("total_money_s", 0); set => SetFloat("total_money_s", value); }

    public int TotalWatchAds
    {
        get => GetInt("total_watch_ad", 0);
        set
        {
            SetInt("total_watch_ad", value);
            GameAnalytics.SetAllUserProperty("TOTAL_ADS", value.ToString());
        }
    }

    /// <summary>1: the server has switched off the ads between levels.</summary>
    public int DisableInterAds { get => GetInt("disable_inter", 0); set => SetInt("disable_inter", value); }

    /// <summary>Boosters and booster cards that are counted here; of other kinds there are none.</summary>
    public int GetBooster(BoostType type) => boosters.TryGetValue(type, out var kept) ? GetInt(kept.Key, kept.First) : 0;

    public void SetBooster(BoostType type, int count)
    {
        if (boosters.TryGetValue(type, out var kept)) SetInt(kept.Key, count);
    }
}
