/*
 * Checks one game in an X11 window by clicking, dragging and typing through xdotool and then
 * looking at the game's own state. Play sets up the game, the window and the input, and takes the
 * checks in order, each from a cleared map. They share the same game, so what one check spends or
 * wins stays for the next, and the first failure ends the run.
 */
using Decorate;
using LinkDot;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Window;

namespace Lobbyhop.Bot;

/// <summary>
/// A prepared game in a real window, used with the real mouse and keyboard: what tours cannot see of the way from the system to the
/// game.
/// </summary>
sealed class WindowRun
{
    /// <summary>
    /// The window gets this title and RealInput searches for exactly it, as a pattern from start to
    /// end.
    /// </summary>
    const string Title = "Lobbyhop bot";

    readonly WholeGame game;
    readonly RealInput input;

    WindowRun(WholeGame game)
    {
        this.game = game;
        input = new(game, Title);
    }

    /// <summary>Prints a line for each check. True when all have passed.</summary>
    public static bool Play()
    {
        using var game = new WholeGame(new() { Hotel = 2, Won = 6, Gems = 0, Prepare = static () => CurrencyManager.SetCardDeco(5) });
        game.ClearMap();
        // Declared after the game, whose stage it shows, and so disposed before it.
        using var window = new GameWindow(game.Stage, new() { Title = Title, IgnoreFocus = true });
        var run = new WindowRun(game);
        (string Name, Func<bool> Play)[] checks =
        [
            ("a purchase", run.BuyGems),
            ("a line typed in the chat", run.Chat),
            ("a decoration bought", run.Decorate),
            ("a drag in link-dot, and more of them in a slow frame", run.LinkDots),
        ];
        foreach (var (name, play) in checks)
        {
            game.Window = null;
            game.ClearMap();
            game.Window = window;
            bool passed = play();
            Console.WriteLine($"{(passed ? "ok    " : "FAILED")}  {name}");
            if (!passed) return false;
        }
        return true;
    }

    bool BuyGems()
    {
        int gems = CurrencyManager.GetGem();
        input.Click("btnShop");
        input.Click("iapItem/btnBuy");
        input.Click("btnStoreBuy");
        game.WaitFor<UIGameReward>();
        // Any rise counts, whatever the amount.
        return CurrencyManager.GetGem() > gems;
    }

    bool Chat()
    {
        const string line = "Hello from a real keyboard";
        input.Click("chatButton");
        var chat = game.WaitFor<UIChat>();
        game.WaitForThreads(() => chat.scrollView.Count > 0);
        input.Click("btnChat");
        input.TypeLine(line);
        game.WaitForThreads(IsShown);
        return IsShown();

        bool IsShown() => chat.scrollView.Shown.Any(static row => row.Node.GetAllBelow<Label>().Any(static label => label.Text == line));
    }

    bool Decorate()
    {
        int cards = CurrencyManager.GetCardDeco();
        foreach (string button in new[] { "btnDecorate", "btnMenu", "btnDo", "variant1", "btnYes" }) input.Click(button);
        // Paying is not enough: the choice must also stand in the saved data.
        return CurrencyManager.GetCardDeco() < cards && DecorateManager.Saved.GetModel(1).idx_use == 1;
    }

    bool LinkDots()
    {
        input.Click("btnMiniGame");
        input.Click("link_dot/btnPlay");
        var board = game.WaitFor<LinkDot.GamePlayManager>();
        var strokes = LinkDotTour.SolutionOf(board).ConvertAll(line => LinkDotTour.CornersOf(line, board, game.Finger));
        // The first stroke goes alone, with the game running between its events. The others are
        // all made while the game stands still, so their events pile up for the next frame.
        input.Drag(strokes[0]);
        if (!board.Board!.Board.IsLinked(0)) return false;
        input.DragInOneFrame(strokes.Skip(1));
        game.WaitUntil(() => board.currentLevel > 1, what: "the next board");
        return true;
    }
}
