using Newtonsoft.Json;

/// <summary>The player's candy board. Stages are given by their index from 0; the keys count them from 1.</summary>
public sealed class DataHalloween() : DataEventRound("halloween", "halloween")
{
    public int Candy { get => GetInt("candy", 0); set => SetInt("candy", value); }
    public int LastUnlockedStageIndex { get => GetInt("lus"); set => SetInt("lus", value); }
    public bool DoubleCandy { get => GetInt("db_candy") == 1; set => SetInt("db_candy", value ? 1 : 0); }

    /// <summary>The map has shown the board by itself: at the start of the round, and after its end.</summary>
    public bool FirstTimeShow { get => GetInt("first") == 1; set => SetInt("first", value ? 1 : 0); }
    public bool LastTimeShow { get => GetInt("last_show") == 1; set => SetInt("last_show", value ? 1 : 0); }

    public static int GetNumCandy() => DataManager.Get().halloween.Candy;

    public void AddCandy(int numCandy, Dictionary<string, object>? data = null, bool raiseEvent = true)
    {
        Candy += numCandy;
        GameAnalytics.TrackEvent("HALLOWEEN_CANDY_CHANGE", data);
        if (raiseEvent) EventManager.Fire(new EventHalloween.CandyChangeEvent());
    }

    public void SubtractCandy(int numCandy) => Candy -= numCandy;

    public List<int> GetRandomTileListByIndex(int stage) => GetIds($"ril{stage + 1}");
    public void SetRandomTileListByIndex(int stage, List<int> order) => SetIds($"ril{stage + 1}", order);
    public List<int> GetShownTileList(int stage) => GetIds($"shown_tile{stage + 1}");

    /// <summary>Appends the tile.</summary>
    public void SetShownTileList(int stage, int tileId) => SetIds($"shown_tile{stage + 1}", [.. GetShownTileList(stage), tileId]);

    public bool GetClaimStageStatusByIndex(int stage) => GetInt($"cl_stg{stage + 1}") == 1;
    public void SetClaimStageStatusByIndex(int stage) => SetInt($"cl_stg{stage + 1}", 1);
    public int GetPumpkinNum(int stage) => GetInt($"p_stg{stage + 1}");

    /// <summary>Adds to those found before.</summary>
    public void SetPumpkinNum(int stage, int found) => SetInt($"p_stg{stage + 1}", GetPumpkinNum(stage) + found);

    void SetIds(string key, List<int> ids) => SetString(key, JsonUtils.SerializeObject(ids));

    /// <summary>Empty if missing or damaged.</summary>
    List<int> GetIds(string key)
    {
        try
        {
            return GetString(key) is { Length: > 0 } text ? JsonUtils.DeserializeObject<List<int>>(text) ?? [] : [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
