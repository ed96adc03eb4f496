using GamePlay;
using Lobbyhop.Bot;
using SkiaSharp;

/// <summary>Follows the tours and compares each screen's frame, and the first opening of each popup, with the plain map's frame.</summary>
sealed class ScreenTimes(Display display)
{
    /// <summary>Frames that an entrance takes, and between two samples.</summary>
    const int Entrance = 9, Interval = 4;
    const int Samples = 3;

    /// <param name="Ratio">To the plain map's frame.</param>
    /// <param name="Work">Milliseconds without filling the pixels, which is what remains with a graphics card.</param>
    readonly record struct Cost(double Ratio, double Work);

    readonly Dictionary<string, List<Cost>> standing = [], opening = [];
    readonly List<double> mapFrames = [];
    SKPicture map = null!;
    double mapWork;
    SKPicture? shown;
    Node? scene;
    string screen = "";
    int age;
    List<Cost>? entrance;

    /// <param name="tours">Empty: all tours.</param>
    public void Print(IReadOnlyList<string> tours)
    {
        LoggedErrors.Listen();
        RecordMap();
        foreach (string tour in tours.Count > 0 ? tours : Tour.All.Keys)
        {
            try { Tour.Run(tour, begun: Follow); }
            catch (CheckFailedException e) { Console.WriteLine($"  The tour {tour} ended early: {e.Message}"); }
        }
        double mapFrame = Report.Median(mapFrames);
        Console.WriteLine($"  The plain map takes {mapFrame:0.0} ms on {display.Name}, {mapWork:0.00} ms without its pixels.");
        Console.WriteLine($"  {"",-28}{"a frame",18}{"first opening",22}");
        var frames = standing.ToDictionary(static s => s.Key, static s => Median(s.Value));
        var openings = opening.ToDictionary(static o => o.Key, static o => Longest(o.Value));
        foreach (string name in frames.Keys.Union(openings.Keys).Order())
            Console.WriteLine($"  {name,-28}{Cell(frames, name),18}{Cell(openings, name),22}");
        PrintWorst("slowest frame", frames, 2);
        PrintWorst("slowest first opening", openings, 5);
    }

    static Cost Median(List<Cost> costs) =>
        new(Report.Median(costs.Select(static c => c.Ratio)), Report.Median(costs.Select(static c => c.Work)));

    static Cost Longest(List<Cost> costs) => new(costs.Max(static c => c.Ratio), costs.Max(static c => c.Work));

    static string Cell(Dictionary<string, Cost> costs, string name) =>
        costs.TryGetValue(name, out var cost) ? $"{cost.Ratio:0.00} x {cost.Work,6:0.0} ms" : "";

    static void PrintWorst(string what, Dictionary<string, Cost> costs, double most)
    {
        var (name, cost) = costs.MaxBy(static c => c.Value.Ratio);
        Report.Bound($"{what} of {costs.Count}, {name} ({costs.Values.Count(c => c.Ratio > most)} are over)", cost.Ratio, most);
        var all = costs.Values.ToList();
        Console.WriteLine($"    without pixels: median {Median(all).Work:0.0} ms, longest {Longest(all).Work:0.0} ms");
    }

    /// <summary>The first hotel's map with all of its buttons and no popup.</summary>
    void RecordMap()
    {
        using var game = new WholeGame(new() { Won = 39, Upgraded = true });
        game.ClearMap();
        var frames = new FrameRecorder(game);
        game.Run(10);
        var work = new List<double>();
        game.FramePassed += () => work.Add(frames.Work);
        game.Run(2);
        mapWork = Report.Median(work);
        map = frames.Frame!;
    }

    void Follow(WholeGame game)
    {
        var frames = new FrameRecorder(game);
        game.FramePassed += () => Look(game, frames);
    }

    void Look(WholeGame game, FrameRecorder frames)
    {
        var popup = game.Stage.Interlude ?? game.Stage.Find<UIGameReward>()?.Node ?? game.Popups.LastOrDefault()?.Node;
        string now = popup?.Name ?? SceneOf(game.Stage);
        if (now != screen)
        {
            screen = now;
            age = 0;
            entrance = popup != null && !opening.ContainsKey(now) ? opening[now] = [] : null;
        }
        bool isNewScene = scene != game.Stage.Scenes.Current;
        scene = game.Stage.Scenes.Current;
        bool due = ++age % Interval == 0;
        if (age > Entrance)
        {
            if (due && SamplesOf(screen) is { Count: < Samples } samples) samples.Add(Measure(frames, repeats: 2));
        }
        else if (entrance != null && (due || entrance.TrueForAll(c => c.Work < frames.Work)))
        {
            // A popup may open in the first frame of a scene. Uploading the scene's textures is not its cost.
            entrance.Add(Measure(frames, repeats: isNewScene ? 2 : 1));
        }
    }

    List<Cost> SamplesOf(string name) => standing.TryGetValue(name, out var known) ? known : standing[name] = [];

    static string SceneOf(Stage stage)
    {
        if (stage.Find<MiniGameScreen>() is { } game) return game.Node.Name;
        if (stage.Scenes.Name == SCENE_NAME.MAP) return $"Map {GamePlayManager.currentHotel}";
        if (stage.Scenes.Name != SCENE_NAME.GAMEPLAY) return stage.Scenes.Current?.Name ?? "Nothing";
        return $"Level {GamePlayManager.currentHotel}{(GamePlayManager.dataCount.num_cus >= 6 ? ", busy" : "")}";
    }

    /// <summary>The map is drawn again beside each frame, so that a busy machine slows both alike.</summary>
    /// <param name="repeats">The quickest counts.</param>
    Cost Measure(FrameRecorder frames, int repeats)
    {
        // The textures of the map and of the previous frame are on the graphics card already.
        if (frames.Previous is { } previous && previous != shown)
        {
            display.Show(map);
            display.Show(previous);
        }
        shown = frames.Frame!;
        double pixels = double.MaxValue, mapPixels = double.MaxValue;
        for (int i = 0; i < repeats; i++)
        {
            pixels = Math.Min(pixels, display.Show(shown));
            mapPixels = Math.Min(mapPixels, display.Show(map));
        }
        mapFrames.Add(mapWork + mapPixels);
        return new((frames.Work + pixels) / mapFrames[^1], frames.Work);
    }
}
