/// <summary>Where every category of the player's saved state is found.</summary>
public sealed class DataManager : SingletonPersistent<DataManager>
{
    /// <summary>
    /// Find fills these three on first request, one object per id, so callers asking for the same
    /// id share its state until Forget empties the dictionary.
    /// </summary>
    readonly Dictionary<int, DataHotel> dictDataHotels = [];
    readonly Dictionary<int, DataDecorate> dictDataDecorates = [];
    readonly Dictionary<int, DataRegion> dictDataRegions = [];

    /// <summary>
    /// Runs after the property initializers, so the objects already exist. A category missing from
    /// this list is neither reset by ReloadAll nor carried by a full push; hotels, regions and
    /// decorations reach both through their dictionaries instead.
    /// </summary>
    public DataManager() => listDataItem =
    [
        currency, achievement, common, dailyQuest, level, tutorial, starterPack, evtPopup, fashion, worldTour, tulip,
        minigame, chapter, halloween,
    ];

    public DataMiniGame minigame { get; } = new();
    public DataCurrency currency { get; } = new();
    public DataAchievement achievement { get; } = new();
    public DataDownLoad download { get; } = new();
    public DataCommon common { get; } = new();
    public DataDailyQuest dailyQuest { get; } = new();
    public DataLevelStage level { get; } = new("lvl");
    public DataTutorial tutorial { get; } = new();
    public DataStarterPack starterPack { get; } = new();
    public DataEventPopup evtPopup { get; } = new();
    public DataFashion fashion { get; } = new();
    public DataWorldTour worldTour { get; } = new();
    public DataTulip tulip { get; } = new();
    public DataChapter chapter { get; } = new();
    public DataHalloween halloween { get; } = new();

    /// <summary>What a pull reloads and a full push carries, in this order: all but the versions of downloaded content.</summary>
    public IReadOnlyList<DataItemBase> listDataItem { get; }

    /// <summary>Counts the saved games that this run has had.</summary>
    public int SaveNumber { get; private set; }

    public static DataManager Get() => Instance;

    public DataHotel GetDataHotel(int id) => Find(dictDataHotels, id, static id => new DataHotel(id));
    public DataRegion GetDataRegion(int id) => Find(dictDataRegions, id, static id => new DataRegion(id));
    public DataDecorate GetDataDeco(int id) => Find(dictDataDecorates, id, static id => new DataDecorate(id));

    /// <summary>
    /// The assignment yields the new object, so one expression both keeps and returns it: the first
    /// GetDataRegion(3) makes and stores the region with key "reg_3", the next returns that same
    /// object. The id is not checked against the game's tables.
    /// </summary>
    static T Find<T>(Dictionary<int, T> known, int id, Func<int, T> make) =>
        known.TryGetValue(id, out var data) ? data : known[id] = make(id);

    public int GetHotelLevel(int hotelId) => GetDataHotel(hotelId).Level;
    public DataUpgrade GetDataUpgrade(int hotelId) => GetDataHotel(hotelId).upgrade;

    /// <summary>
    /// The level's id as text is the key, so level 12 is read under "12"; 0 when no stage is
    /// stored.
    /// </summary>
    public int GetLevelStage(int levelId) => level.GetInt($"{levelId}", 0);
    public void SetLevelStage(int levelId, int stage) => level.SetInt($"{levelId}", stage);

    public int GetCoin(int hotelId) => GetDataHotel(hotelId).Coins;
    public void SetCoin(int hotelId, int num) => GetDataHotel(hotelId).Coins = num;
    public void AddCoin(int hotelId, int num) => GetDataHotel(hotelId).Coins += num;
    /// <summary>
    /// Reads the purse and writes the difference back: 50 coins less 20 sets 30. The balance is not
    /// compared with num here, so a caller that must not overdraw checks first.
    /// </summary>
    public void CostCoin(int hotelId, int num) => GetDataHotel(hotelId).Coins -= num;

    public int GetCoinRegion(int regionId) => GetDataRegion(regionId).Coins;
    public void SetCoinRegion(int regionId, int num) => GetDataRegion(regionId).Coins = num;

    /// <summary>After the store was replaced or wiped.</summary>
    public void ReloadAll()
    {
        // Raised before anything is reset, from 0 to 1 at the first reload.
        SaveNumber++;
        // These objects live as long as the manager, so they are emptied in place, not replaced.
        foreach (var data in listDataItem) data.Reset();
        Forget(dictDataRegions);
        ResetDictDataHotel();
    }

    /// <summary>
    /// Leaves regions, the listed categories and SaveNumber alone, which is why ReloadAll handles
    /// those itself.
    /// </summary>
    public void ResetDictDataHotel()
    {
        Forget(dictDataHotels);
        Forget(dictDataDecorates);
    }

    /// <summary>Whoever still holds one of them reads the store again instead of writing old values over it.</summary>
    static void Forget<T>(Dictionary<int, T> known) where T : DataItemBase
    {
        // Must come before Clear, after which the objects could no longer be reached from here.
        foreach (var data in known.Values) data.Reset();
        known.Clear();
    }
}
