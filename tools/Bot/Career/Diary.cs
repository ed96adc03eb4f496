/*
 * Prints a career as a table on the console, with a row whenever the current hotel's recorded
 * level changes. Begin writes the heading and, through Turn, stores the values that the first row
 * starts from. Look must then run once a frame, since tries and breaks are found by comparing with
 * the frame before. Notes gather between two rows and are cleared once written.
 */
namespace Lobbyhop.Bot;

/// <summary>What a player went through, a line for each level won.</summary>
sealed class Diary(WholeGame game)
{
    const string Head = " day  time  hotel  level  tries  coins            gems       lives  stars  buys, quests and waits";

    readonly List<string> notes = [];
    /// <summary>
    /// Upgrade levels at the last look, by item id, for the current hotel alone.
    /// </summary>
    readonly Dictionary<int, int> owned = [];
    readonly HashSet<int> quests = [];
    int hotel = 1, won, coins, gems, allTries;
    /// <summary>
    /// The result flag of the last frame: a result that stays up for many frames is one try.
    /// </summary>
    bool wasOver;
    readonly DateTime firstDay = game.Time.LocalNow.Date;
    DateTime lastSeen = game.Time.LocalNow;

    /// <summary>At the level that is to be won now.</summary>
    public int Tries { get; private set; }

    static DataHotel Record(int hotel) => DataManager.Get().GetDataHotel(hotel);

    public void Begin()
    {
        Console.WriteLine(Head);
        Turn();
    }

    /// <summary>Once a frame.</summary>
    public void Look()
    {
        if (GamePlayManager.hasGameResult && !wasOver) (Tries, allTries) = (Tries + 1, allTries + 1);
        wasOver = GamePlayManager.hasGameResult;
        // Comes before the level is compared below, or the new hotel's level would be measured
        // against the old one's and print a row without a win.
        if (GamePlayManager.currentHotel != hotel) Move();
        NoteUpgrades();
        NoteBreak();
        NoteQuests();
        if (Record(hotel).Level == won) return;
        Console.WriteLine(Line());
        notes.Clear();
        Turn();
    }

    void Move()
    {
        hotel = GamePlayManager.currentHotel;
        owned.Clear();
        Turn();
    }

    void NoteUpgrades()
    {
        if (game.Stage.Clock.FrameCount % 30 != 0 || UpgradeManager.GetUpgradeDatas(hotel) is not { } shop) return;
        foreach (var item in shop.data.Where(static r => !r.IsHidden).DistinctBy(static r => r.id))
        {
            int level = Record(hotel).upgrade.GetModel(item.id).level;
            // The first sight of an item only stores its level, so what was there already is not
            // noted. A rise from 1 to 3 between two looks gives one note, with 3.
            if (owned.TryGetValue(item.id, out int before) && level > before) notes.Add($"{item.configName} {level}");
            owned[item.id] = level;
        }
    }

    /// <summary>Also those of later chapters, which count from the start.</summary>
    void NoteQuests()
    {
        if (game.Stage.Clock.FrameCount % 30 != 0) return;
        var reached = TableManager.Instance.tableChapter.Quests.Where(ChapterManager.IsComplete).Select(static quest => quest.quest_id);
        // Add returns false for an id that the set holds, so a quest is noted once.
        notes.AddRange(reached.Where(quests.Add).Select(static id => $"quest {id}"));
    }

    void NoteBreak()
    {
        var away = game.Time.LocalNow - lastSeen;
        // From 10:00 to 12:05 gives "back after 2:05 h"; a break past midnight shows in the day
        // column instead.
        if (away.TotalMinutes > 1 && lastSeen.Date == game.Time.LocalNow.Date) notes.Add($"back after {away:h\\:mm} h");
        lastSeen += away;
    }

    string Line()
    {
        var (record, now) = (Record(hotel), game.Time.LocalNow);
        // Counts calendar days: a career begun at 23:50 is on day 2 at 00:10.
        return $"{(now.Date - firstDay).Days + 1,4}  {now:HH:mm}  {hotel,5}  {record.Level,5}  {Tries,5}"
            + $"  {coins,5} -> {record.Coins,-5}  {gems,4} -> {CurrencyManager.GetGem(),-4}"
            + $"  {HeartManager.GetHeart(),4}  {record.StarGift,5}  {string.Join(", ", notes)}";
    }

    /// <summary>The last line.</summary>
    public void End() => Console.WriteLine($"\nLevel {GamePlayManager.currentLevel} of hotel {hotel} is entered after {allTries} tries.");

    /// <summary>To the next page.</summary>
    void Turn() => (won, Tries, coins, gems) = (Record(hotel).Level, 0, Record(hotel).Coins, CurrencyManager.GetGem());
}
