/*
 * Splits the cost of a frame into rules, drawing commands and pixels. It runs the stage first with
 * a canvas that fills pixels and then with one that discards them. Draw is called back from within
 * the stage's frame and adds to shared totals, which Run subtracts from the whole to get the
 * rules. Both entry points bring a game to the wanted scene before they measure.
 */
using GamePlay;
using Lobbyhop.Bot;
using SkiaSharp;

/// <summary>What a frame of the real game costs the processor, its rules and its drawing apart. Other programs on the machine do not count.</summary>
sealed class SceneTimes(Stage stage, Action? play = null)
{
    const int WarmUp = 600, Frames = 900;

    readonly Painter painter = new();
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo((int)View.Width, (int)View.Height));
    readonly SKNoDrawCanvas listing = new((int)View.Width, (int)View.Height);
    /// <summary>
    /// The target of Draw, which Print exchanges between its runs.
    /// </summary>
    SKCanvas canvas = null!;
    TimeSpan drawing;
    long garbageOfDrawing;

    /// <summary>
    /// Counts all threads of this process, in user and kernel mode.
    /// </summary>
    static TimeSpan Spent => Environment.CpuUsage.TotalTime;

    /// <summary>Level 20 of the first hotel, played by the bot.</summary>
    public static void PrintLevel()
    {
        using var game = new BotGame(hotel: 1, level: 20, upgrades: new Dictionary<int, int>(), seed: 1);
        game.Level.SetUpLevel();
        TutorialController.Instance!.FinishTutorial();
        game.Frame();
        game.Level.StartLevel();
        var player = new Player(new Finger(game.Stage), new Skill(.8f));
        new SceneTimes(game.Stage, player.Think).Print("a full level");
    }

    /// <summary>The map as a newcomer first sees it.</summary>
    public static void PrintMap()
    {
        using var game = new WholeGame(new Start());
        var newcomer = new Newcomer(game, reaction: .8f);
        while (game.Stage.Scenes.Name != SCENE_NAME.Map)
        {
            game.Frame();
            newcomer.Think();
        }
        new SceneTimes(game.Stage).Print("the map");
    }

    void Print(string name)
    {
        canvas = surface.Canvas;
        Run(WarmUp);
        var (rules, pixels, garbage, drawn) = Run(Frames);
        canvas = listing;
        // A short uncounted run after the change of canvas; only the drawing time of the next run
        // is used.
        Run(60);
        double commands = Run(Frames).Drawing;
        Console.WriteLine($"  {name,-14} {rules,6:0.000} ms for the rules, {commands:0.000} to say what to draw, {pixels:0.00} with the pixels; garbage {garbage:0} and {drawn:0} bytes");
    }

    (double Rules, double Drawing, double Garbage, double GarbageOfDrawing) Run(int frames)
    {
        // Converted once here, since converting the method in the loop would allocate in each
        // frame.
        Action<Stage> draw = Draw;
        (drawing, garbageOfDrawing) = (default, 0);
        var all = TimeSpan.Zero;
        long garbage = 0;
        for (int i = 0; i < frames; i++)
        {
            // The player acts before the readings are taken, so its thinking is not charged to the
            // game.
            play?.Invoke();
            var (before, bytes) = (Spent, GC.GetAllocatedBytesForCurrentThread());
            stage.Frame(BotGame.Step, draw);
            all += Spent - before;
            garbage += GC.GetAllocatedBytesForCurrentThread() - bytes;
        }
        // With 2700 ms in all and 900 ms of drawing over 900 frames, this gives 2 ms for the rules
        // and 1 ms for drawing.
        return ((all - drawing).TotalMilliseconds / frames, drawing.TotalMilliseconds / frames, (garbage - garbageOfDrawing) / (double)frames, garbageOfDrawing / (double)frames);
    }

    void Draw(Stage stage)
    {
        var (before, bytes) = (Spent, GC.GetAllocatedBytesForCurrentThread());
        painter.Open(canvas, new(0, 0, View.Width, View.Height));
        stage.DrawList.Draw(stage.Root, painter);
        // This time also lies within the caller's own span, hence the subtraction there.
        drawing += Spent - before;
        garbageOfDrawing += GC.GetAllocatedBytesForCurrentThread() - bytes;
    }
}
