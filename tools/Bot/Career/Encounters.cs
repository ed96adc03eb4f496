/*
 * Remembers where certain offers first appeared on the stage, and prints them together with what
 * the career has left out. Look samples the stage and hands its finds to Note. Print writes those,
 * then works out the missed lessons and quest kinds from the game's state at that moment, so these
 * need no watching.
 */
namespace Lobbyhop.Bot;

/// <summary>What a player meets only now and then: each should have come up by the end of a long career.</summary>
sealed class Encounters(WholeGame game)
{
    /// <summary>Where the player first met each.</summary>
    readonly Dictionary<string, string> met = [];

    static IEnumerable<QuestItem> Quests => TableManager.Instance.tableChapter.Quests;

    /// <summary>Once a frame.</summary>
    public void Look()
    {
        if (game.Stage.Clock.FrameCount % 10 != 0) return;
        if (game.Stage.Find<UIHappiness>() != null) Note("a task in place of a video");
        if (ShopController.Instance == null) return;
        if (game.Stage.FindAll<BundleItem>().Any(static cell => cell.saleEventRoot.Active)) Note("a bundle on sale");
        if (game.Stage.FindAll<IAPItem>().Any(static cell => cell.saleEventRoot.Active)) Note("a gem pack on sale");
    }

    /// <summary>
    /// The first place stands, since TryAdd leaves an existing entry alone. A hotel level of 4 is
    /// written as level 5.
    /// </summary>
    void Note(string what) =>
        met.TryAdd(what, $"hotel {GamePlayManager.currentHotel} level {DataManager.Get().GetHotelLevel(GamePlayManager.currentHotel) + 1}");

    public void Print()
    {
        Console.WriteLine("\nMet for the first time");
        foreach (var (what, where) in met) Console.WriteLine($"  {where,-17}  {what}");

        var lessons = TableManager.Instance.tableTutorialMap.configs.Select(static row => row.save_key);
        Console.WriteLine($"Lessons not met: {List(lessons.Where(static key => DataManager.Get().tutorial.GetInt(key) == 0))}");
        var done = Quests.Where(ChapterManager.IsDone).Select(static quest => quest.config_count.count_type);
        // One done quest takes its kind off the list; a kind that no quest in the table uses stays
        // on it.
        Console.WriteLine($"Kinds of quests not done: {List(Enum.GetValues<CountType>().Except(done))}");
    }

    static string List<T>(IEnumerable<T> names) => string.Join(", ", names.DefaultIfEmpty());
}
