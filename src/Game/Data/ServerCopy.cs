using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>The server's copy of the player's data, to look into without touching what is stored here.</summary>
sealed class ServerCopy
{
    readonly JObject texts;

    /// <summary>Throws when the text is no copy.</summary>
    public ServerCopy(string allDatas) =>
        texts = JsonUtils.DeserializeObject<JObject>(allDatas) ?? throw new JsonException("The server's copy is empty.");

    /// <summary>The saved texts by their keys, without the empty ones.</summary>
    public IEnumerable<(string Key, string Text)> Texts =>
        texts.Properties().Select(p => (p.Name, Text(p.Name))).Where(t => t.Name != "" && t.Item2 != "");

    public bool Has(string key) => Text(key) != "";

    string Text(string key) => JsonUtils.TextOf(texts[key]);

    /// <summary>Locked and empty where the copy does not know the hotel.</summary>
    public DataHotel Hotel(int id) => Filled(new DataHotel(id) { IsDetached = true });

    public DataRegion Region(int id) => Filled(new DataRegion(id) { IsDetached = true });

    /// <summary>The copy's gems, or those here when it has none to tell of.</summary>
    public int Gems => Has("cr_i") ? Filled(new DataCurrency { IsDetached = true }).Gems : CurrencyManager.GetGem();

    public int CountUpgrades(int hotelId)
    {
        var upgrades = new DataUpgrade(hotelId) { IsDetached = true };
        upgrades.LoadAll("{}", "{}", "{}", DataSyncUtils.GetUpgradeNewDataJson(Text(upgrades.objectStorageKey)) ?? "{}");
        return upgrades.CountAllUpgrade();
    }

    T Filled<T>(T data) where T : DataItemBase
    {
        data.LoadAll(Has(data.intStorageKey) ? Text(data.intStorageKey) : "{}", "{}", "{}");
        return data;
    }
}
