namespace Lobbyhop.Bot;

/// <summary>What meets the player on each arrival at the map, up to the next level's own popup.</summary>
sealed class Arrivals(WholeGame game)
{
    const int WorstCases = 6;
    const string Toast = nameof(UIAchievementUnlock);

    /// <param name="Level">The one that comes next.</param>
    /// <param name="IsOrdinary">From a level to the same hotel's map, with nothing new there.</param>
    sealed record Arrival(int Hotel, int Level, bool IsOrdinary, List<string> Opened, List<string> Popups);

    readonly List<Arrival> all = [];
    readonly HashSet<string> known = [];
    readonly HashSet<Component> seen = [];
    List<string> opened = [], popups = [];
    bool isFromLevel, isCounting = true;
    int hotel;

    /// <summary>Once a frame.</summary>
    public void Look()
    {
        if (GamePlayManager.Instance is { inGame: true })
        {
            End();
            Begin(fromLevel: true);
            return;
        }
        if (!isCounting || !game.IsOnMap) return;
        if (game.Stage.Clock.FrameCount % 10 == 0) opened.AddRange(Features.Open(game.Stage).Where(known.Add));
        List<Component> shown = [.. game.Popups, .. game.Stage.FindAll<UIGameReward>()];
        // What opens over another popup, or takes its place, is the answer to a tap there.
        bool isAnswer = seen.Any(static c => c.Alive && (c is not UIPopup { IsClosing: true } || LeadsOn(c)));
        foreach (var popup in shown.Where(seen.Add))
            if (!isAnswer && popup is not LevelGoalController && popup.Node.Name != "UILoadIndicator")
                popups.Add(popup is UIPopup ? popup.Node.Name : "gift");
    }

    static bool LeadsOn(Component popup) => popup is DailyBonusController or EventWT.UIWorldTourIntro or EventEndless.UIEndlessIntro;

    public void Begin(bool fromLevel)
    {
        isCounting = true;
        isFromLevel = fromLevel;
        hotel = GamePlayManager.currentHotel;
    }

    /// <summary>The map has shown all it had. What the player opens from now on does not count.</summary>
    public void End()
    {
        if (isCounting && (game.IsOnMap || seen.Count > 0))
        {
            int now = GamePlayManager.currentHotel;
            bool isOrdinary = isFromLevel && hotel == now && opened.Count == 0;
            all.Add(new(now, DataManager.Get().GetHotelLevel(now) + 1, isOrdinary, opened, popups));
            opened = [];
            popups = [];
        }
        seen.Clear();
        isCounting = false;
    }

    public void Print()
    {
        var levels = all.GroupBy(static a => (a.Hotel, a.Level), static a => a.Opened)
            .Select(static level => (level.Key, Opened: level.SelectMany(static names => names).ToList())).ToList();
        Console.WriteLine($"\nNew things before a level: {Spread(levels.Select(static l => l.Opened.Count))}");
        foreach (var (level, names) in levels.Where(static l => l.Opened.Count > 1))
            Console.WriteLine($"  hotel {level.Hotel} level {level.Level,2}  {string.Join(", ", names)}");
        PrintPopups("on an ordinary return", all.FindAll(static a => a.IsOrdinary));
        PrintPopups("at a start, in a new hotel or with something new", all.FindAll(static a => !a.IsOrdinary));
    }

    static void PrintPopups(string when, List<Arrival> arrivals)
    {
        Console.WriteLine($"Popups {when}: {Spread(arrivals.Select(static a => a.Popups.Count))}");
        var tapped = arrivals.Select(static a => a.Popups.Count(static name => name != Toast));
        Console.WriteLine($"  without the toast, which leaves by itself: {Spread(tapped)}");
        var crowded = arrivals.Where(static a => a.Popups.Count > 2).OrderByDescending(static a => a.Popups.Count);
        foreach (var worst in crowded.Take(WorstCases))
            Console.WriteLine($"  hotel {worst.Hotel} level {worst.Level,2}  {string.Join(", ", worst.Popups)}");
    }

    /// <summary>Like "0 (12x), 1 (30x)".</summary>
    static string Spread(IEnumerable<int> counts) =>
        string.Join(", ", counts.CountBy(static n => n).OrderBy(static c => c.Key).Select(static c => $"{c.Key} ({c.Value}x)"));
}
