/*
 * Prints a table of a player's progress in hotel 1, one line each time the number of levels won
 * there changes. Begin must come first, as it takes the starting values; Look then compares them
 * with the saved game every frame, and Turn takes new ones after each line.
 */
namespace Lobbyhop.Bot;

/// <summary>What a player went through, a line for each level won.</summary>
sealed class Diary(Stage stage)
{
    const string Head = " day  time  hotel  level  tries  coins            gems       lives  stars  buys and waits";

    readonly List<string> notes = [];
    readonly Dictionary<int, int> owned = [];
    int hotel = 1, won, tries, coins, gems;
    bool wasOver;

    static DataHotel Record(int hotel) => DataManager.Get().GetDataHotel(hotel);

    public void Begin()
    {
        Console.WriteLine(Head);
        Turn();
    }

    public void Note(string what) => notes.Add(what);

    /// <summary>Once a frame.</summary>
    public void Look()
    {
        // The result stays set over many frames, so only its first frame counts as a try. This
        // comes before the level check, so that a win is counted in its own line.
        if (GamePlayManager.hasGameResult && !wasOver) tries++;
        wasOver = GamePlayManager.hasGameResult;
        NoteUpgrades();
        if (Record(hotel).Level == won) return;
        Console.WriteLine(Line());
        Turn();
    }

    void NoteUpgrades()
    {
        if (stage.Clock.FrameCount % 30 != 0 || UpgradeManager.GetUpgradeDatas(hotel) is not { } shop) return;
        foreach (var item in shop.data.Where(static r => !r.IsHidden).DistinctBy(static r => r.id))
        {
            int level = Record(hotel).upgrade.GetModel(item.id).level;
            // An item seen for the first time is only remembered, so what the player already had
            // is not noted as bought.
            if (owned.TryGetValue(item.id, out int before) && level > before) Note($"{item.configName} {level}");
            owned[item.id] = level;
        }
    }

    string Line()
    {
        var (record, now) = (Record(hotel), stage.Clock.DeviceNow);
        return $"{(now.Date - Clock.FirstDay.Date).Days + 1,4}  {now:HH:mm}  {hotel,5}  {record.Level,5}  {tries,5}  {coins,5} -> {record.Coins,-5}  {gems,4} -> {CurrencyManager.GetGem(),-4}"
            + $"  {HeartManager.GetHeart(),4}  {record.StarGift,5}  {string.Join(", ", notes)}";
    }

    /// <summary>To the next page.</summary>
    void Turn()
    {
        notes.Clear();
        (won, tries, coins, gems) = (Record(hotel).Level, 0, Record(hotel).Coins, CurrencyManager.GetGem());
    }
}
