/// <summary>One starter pack in one hotel, and what the player has done with it. Its time runs on the device's clock.</summary>
public sealed record StarterPackOffer(int HotelId, STARTER_PACK Type)
{
    /// <summary>"welcome", "super" or "mega", as in saved keys, terms and pictures.</summary>
    public string Name => Type.ToString().ToLowerInvariant();

    /// <summary>Null if the pack's table has no row for the hotel.</summary>
    public StarterPackData? Data => Table.configs.Find(row => row.hotelId == HotelId);

    public bool IsBought => Saved.GetInt(Key("b_")) != 0;
    public bool WasShown => Saved.GetInt(Key("sh_")) == 1;
    public bool HasEnd => End != "";

    /// <summary>Up to and including its last moment.</summary>
    public bool IsRunning => DateTimeUtils.Parse(End) >= Now;

    /// <summary>In seconds; negative once it is over.</summary>
    public int GetTimeLeft() => DateTimeUtils.SecondsUntil(End, Now);

    static DataStarterPack Saved => DataManager.Get().starterPack;
    static DateTime Now => Stage.Current.Clock.DeviceNow;

    string End => Saved.GetString(Key("time_"));

    TableStarterPack Table => Type switch
    {
        STARTER_PACK.WELCOME => TableManager.Instance.tableStarterPack,
        STARTER_PACK.SUPER => TableManager.Instance.tableStarterPackSuper,
        _ => TableManager.Instance.tableStarterPackMega,
    };

    public void Start()
    {
        Saved.SetString(Key("time_"), DateTimeUtils.GetStringFormatExact(Now.AddSeconds(Table.countDown)));
        Saved.SetInt(Key("sh_"), 1);
    }

    public void OnBuy() => Saved.SetInt(Key("b_"), 1);

    string Key(string prefix) => prefix + Name + HotelId;
}
