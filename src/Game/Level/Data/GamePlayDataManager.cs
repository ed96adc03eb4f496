using EventCountBy = EventEndless.EventCountBy;
using EventHalloween;

namespace GamePlay;

/// <summary>The levels as designed, and the timings of the one being played.</summary>
public sealed class GamePlayDataManager : SingletonPersistent<GamePlayDataManager>
{
    readonly Dictionary<int, LevelData> allLevelData = [];
    readonly Dictionary<int, LevelData> allLevelDataEndless = [];
    readonly Dictionary<int, LevelData> allLevelDataTulip = [];

    sealed class Shared
    {
        public GeneralData General = new();
        public TimeConfig Times = new();
        public FoodIgnoreCandy? IgnoreCandy;
        public readonly List<int> CandyGuests = [];
    }

    static readonly PerStage<Shared> shared = new(static () => new());

    public static ref GeneralData generalData => ref shared.Value.General;

    /// <summary>Of the running level. A repeated level is tighter than its own record says.</summary>
    public static ref TimeConfig timeConfig => ref shared.Value.Times;

    /// <summary>Which guests of the level carry a candy, counted from 1.</summary>
    public static List<int> listCusHasCandy => shared.Value.CandyGuests;
    public static ref FoodIgnoreCandy? foodIgnoreCandy => ref shared.Value.IgnoreCandy;

    public void GetGeneralData() => generalData = Parse<GeneralData>(static () => DataFiles.ReadText("hotels/GeneralData.json")) ?? new();

    /// <summary>The levels of the current hotel.</summary>
    public void ParseLevelData() => Read(allLevelData, GamePlayManager.currentHotel, "DataFile.json");

    /// <summary>False when the file could not be read.</summary>
    public bool ParseLevelDataEndless(int hotelId) => Read(allLevelDataEndless, hotelId, "DataEndless.json");

    /// <summary>Once a run; a damaged package is given back and fetched again.</summary>
    public void ParseLevelDataTulip(int hotelId, out bool canPlay)
    {
        canPlay = allLevelDataTulip.Count > 0 || Read(allLevelDataTulip, hotelId, "DataFile.json");
        if (!canPlay) APIManager.DeleteKeyHotelDownloaded(hotelId);
    }

    static bool Read(Dictionary<int, LevelData> levels, int hotelId, string file)
    {
        levels.Clear();
        foreach (var (number, level) in Parse<Dictionary<int, LevelData>>(() => HotelFiles.Read(hotelId, file)) ?? [])
            if (level != null) levels[number] = level;
        if (levels.Count == 0) Log.Error($"Hotel {hotelId} has no readable {file}.");
        return levels.Count > 0;
    }

    static T? Parse<T>(Func<string?> read) where T : class
    {
        try
        {
            return read() is { } text ? JsonUtils.DeserializeObject<T>(text) : null;
        }
        catch (Exception e)
        {
            Log.Error(e);
            return null;
        }
    }

    /// <summary>False when the current hotel's level file could not be read.</summary>
    public bool HasLevels => allLevelData.Count > 0;

    public void ClearCache() => allLevelData.Clear();

    /// <summary>A copy whose lists are still those of the table.</summary>
    public LevelData GetLevelData(int level) =>
        Get(allLevelData, level, GamePlayManager.currentHotel, last: HotelDataManager.GetTotalLevel(GamePlayManager.currentHotel));

    /// <summary>The event's hotel is not on the map, so its file says which level is the last.</summary>
    public LevelData GetLevelDataTulip(int level) =>
        Get(allLevelDataTulip, level, EventTulip.APIManager.HotelId, last: allLevelDataTulip.Count);

    /// <summary>For the map, which asks while another level may be loading: it leaves that level's timings in place.</summary>
    public LevelData PeekLevelData(int level)
    {
        var loading = timeConfig;
        var data = GetLevelData(level);
        timeConfig = loading;
        return data;
    }

    static LevelData Get(Dictionary<int, LevelData> levels, int level, int hotel, int last)
    {
        if (level > last) return CreatLevelReplay(levels, level, hotel, last);
        var data = Find(levels, level);
        timeConfig = data.time_data;
        return data.Clone();
    }

    /// <summary>A gap in the table must not strand the player.</summary>
    static LevelData Find(Dictionary<int, LevelData> levels, int level)
    {
        if (levels.TryGetValue(level, out var data)) return data;
        Log.Error($"There is no level {level}.");
        return levels.Count == 0 ? new() : levels[levels.Keys.Where(n => n < level).DefaultIfEmpty(levels.Keys.Min()).Max()];
    }

    /// <summary>After the last level, earlier ones come back, harder from stage to stage.</summary>
    static LevelData CreatLevelReplay(Dictionary<int, LevelData> levels, int level, int hotel, int last)
    {
        var rules = TableManager.Instance.tableReplay.datas;
        var cycle = rules[hotel == 1 ? 0 : Math.Min(1, rules.Count - 1)];
        int length = Math.Max(1, last + 1 - cycle.startLevelData);
        var data = Find(levels, cycle.startLevelData + (level - last - 1) % length).Clone();
        timeConfig = JsonUtils.DeserializeObject<TimeConfig>(JsonUtils.SerializeObject(data.time_data))!;
        if (cycle.stageData.Find(s => s.levelFrom <= level && level <= s.levelTo) is { } stage)
            LevelReplay.Tighten(data, timeConfig, stage);
        return data;
    }

    /// <summary>No miss is forgiven, and the event says what is counted.</summary>
    public LevelData GetLevelDataEndless(int stage)
    {
        var data = Find(allLevelDataEndless, stage).Clone();
        timeConfig = data.time_data;
        data.no_expire = data.no_banished = data.no_trash = 1;
        switch (EventEndless.APIManager.eventData?.count_by ?? EventCountBy.Coin)
        {
            case EventCountBy.Coin: data.gold = 1; break;
            case EventCountBy.Like: data.likes = 1; break;
            case EventCountBy.Smile: data.smiles = 1; break;
            case EventCountBy.Key: data.keys = 1; break;
            case EventCountBy.MatchKey: data.match_keys = 1; break;
        }
        return data;
    }

    /// <summary>Decides which guests of the coming level carry a candy.</summary>
    public void CreatDataCandy()
    {
        if (EventHalloween.APIManager.GetTimeRemainEvent() < 1) return;
        ForgetCandy();
        int candies = EventHalloween.APIManager.GetNumCandyInlevel(GamePlayManager.currentLevel);
        if (candies == 0) return;
        var guests = Enumerable.Range(1, GamePlayManager.Instance!.currentLevelData.num_cus).ToArray();
        Stage.Random.Shuffle(guests);
        listCusHasCandy.AddRange(guests.Take(candies));
        var ignored = TableManager.Instance.tableHalloween.halloweenConfig.foodIgnoreCandy;
        foodIgnoreCandy = ignored.Find(f => f.hotel_id == GamePlayManager.currentHotel) ?? ignored.Find(f => f.hotel_id == -1);
    }

    public static void ForgetCandy()
    {
        foodIgnoreCandy = null;
        listCusHasCandy.Clear();
    }
}
