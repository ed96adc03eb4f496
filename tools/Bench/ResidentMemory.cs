/*
 * Plays one game through its places and prints the process's resident memory after each visit.
 * While the visits run frames, a handler on the game's frame event shows every thirtieth frame on
 * the display and samples the memory. The game lives on through all visits, so the figures include
 * whatever earlier ones left behind.
 */
using Decorate;
using GamePlay;
using Lobbyhop.Bot;

/// <summary>One game, with its server, that visits each hotel, the villa, the mini-games and every popup.</summary>
sealed class ResidentMemory(Display display, WholeGame game)
{
    /// <summary>Frames between two whose pixels are filled.</summary>
    const int Interval = 30;

    /// <summary>
    /// The highest sample so far, in megabytes; it is taken just after a frame was shown.
    /// </summary>
    double most;

    static double Megabytes => Environment.WorkingSet / (double)(1 << 20);

    public static void Print(Display display)
    {
        using var game = new WholeGame(new() { Hotel = 4, Won = 29, Upgraded = true });
        new ResidentMemory(display, game).VisitEverything();
    }

    void VisitEverything()
    {
        var frames = new FrameRecorder(game);
        game.FramePassed += () =>
        {
            // At 30 frames from one to the next, most frames run without the cost of filling
            // pixels.
            if (game.Stage.Clock.FrameCount % Interval != 0) return;
            display.Show(frames.Frame!);
            most = Math.Max(most, Megabytes);
        };
        Visit("the map", game.ClearMap);
        for (int hotel = 1; hotel <= 4; hotel++) Visit($"hotel {hotel}", () => PlayIn(hotel));
        Visit("the villa", VisitVilla);
        Visit("the mini-games", PlayMiniGames);
        Visit("the popups", OpenPopups);
        // The bound judges what is resident at the end, not the highest sample.
        Report.Bound($"MB after every screen on {display.Name}", Megabytes, 500);
    }

    void Visit(string what, Action visit)
    {
        visit();
        // The figure comes from the latest garbage collection, not from this moment; the shift
        // turns bytes into megabytes.
        long managed = GC.GetGCMemoryInfo().TotalCommittedBytes >> 20;
        Console.WriteLine($"  after {what}: {Megabytes:0} MB, of which {managed} are the managed heap; at the highest so far {most:0}");
    }

    void PlayIn(int hotel)
    {
        game.Stage.Find<MapController>()!.OnChooseHotel(hotel, regionId: 1, null);
        game.ClearMap();
        game.WinLevel();
        game.ClearMap();
    }

    void VisitVilla()
    {
        game.Tap("btnDecorate");
        game.ClearUntil<UIDecorateController>();
        game.Run(2);
        game.ClearMap();
    }

    void PlayMiniGames()
    {
        foreach (var model in TableManager.Instance.tableMiniGame.config)
        {
            MiniGameController.Instance.InitGame(model, playPromote: false);
            game.Run(3);
            MiniGameController.Instance.QuitGamePromote();
        }
    }

    /// <summary>A popup that is opened without its data may fail to fill itself, and still shows the pictures of its layout.</summary>
    void OpenPopups()
    {
        // Nothing restores this, so whatever runs after the popups is silent on standard error
        // too.
        Console.SetError(TextWriter.Null);
        foreach (string popup in UIConstants.All.Where(n => game.Stage.Layouts.Has(UIConstants.LayoutOf(n))))
        {
            Stage.Guard(Path.GetFileName(popup), game.Open);
            game.Run(1.5f);
            // Closing them before the next one opens keeps the popups from piling up.
            PopupManager.Instance.CloseAllPopups();
        }
    }
}
