/*
 * Solves link-dot boards by reading each level's stored solution and dragging along its lines.
 * Draw turns a line into finger positions through CornersOf, which keeps only the points where the
 * path bends. The first run stops at level 40 for the hint, the pause, the shop and the timeout;
 * the second goes on until there is no file for the next level.
 */
using LinkDot;

namespace Lobbyhop.Bot;

/// <summary>Link-dot by fast drags, with hints, a video for more time and a free second run.</summary>
sealed class LinkDotTour : MiniGameTour
{
    LinkDot.GamePlayManager game = null!;

    LinkDotBoard Board => game.Board!.Board;
    List<LinkDotData.Line> Solution => SolutionOf(game);

    public static List<LinkDotData.Line> SolutionOf(LinkDot.GamePlayManager game) =>
        JsonUtils.DeserializeObject<LinkDotData>(DataFiles.ReadText(LinkDotData.FileOf(game.currentLevel))!)!.l;

    protected override void Play()
    {
        game = Enter<LinkDot.GamePlayManager>("link_dot");
        Picture("first_board");
        while (game.currentLevel < 40) Solve();
        // These are 39 boards, levels 1 to 39, worth 12 + 55 + 108 + 49 = 224 points.
        Expect(3 * 4 + 11 * 5 + 18 * 6 + 7 * 7, game.currentScore);
        // The first three lines stay undrawn, so the hint has a line to link and the board can't
        // finish early.
        Solution.Skip(3).ToList().ForEach(Draw);
        Tap("btnHint");
        Check(Board.IsLinked(0) && !Board.IsLinked(1) && Boosters(BoostType.MiniGameHint) == 2);
        Expect(1, DataManager.Get().achievement.GetModel(AchievementManager.IdMiniGameBoosters).score);
        Tap("btnBigGift");
        Picture("board");
        Pause(game, () => Tap("btnPause"));
        BuyBooster(game, game.Get<UIGamePlayManager>()!.btnHint);
        RunOutOfTime();
        Claim(game, rubies: 20);

        Tap("btnReplay");
        Expect((1, 0, 2), (game.currentLevel, game.currentScore, Tickets));
        while (Stage.Content.Has(LinkDotData.FileOf(game.currentLevel))) Solve();
        Expect((true, 20 + 45), (game.uiFinish.IsShowing, Rubies));
        Tap("btnClaim");
        Leave(game);
    }

    void Solve()
    {
        int level = game.currentLevel;
        // The solution is read once, before the last line raises the level, so the loop never
        // mixes two levels.
        Solution.ForEach(Draw);
        Expect(level + 1, game.currentLevel);
    }

    void Draw(LinkDotData.Line line) => Game.Drag(CornersOf(line, game, Game.Finger));

    /// <summary>The points of a drag so fast that the mouse is reported only where the path turns.</summary>
    public static Vector2[] CornersOf(LinkDotData.Line line, LinkDot.GamePlayManager game, Finger finger)
    {
        var path = line.v;
        // Keeps both ends and the points whose neighbours differ in x and in y. In (0,0), (1,0),
        // (2,0), (2,1) the point (1,0) is dropped and (2,0) stays.
        var corners = path.Where((_, i) =>
            i == 0 || i == path.Count - 1 || path[i - 1].x != path[i + 1].x && path[i - 1].y != path[i + 1].y);
        // Takes the middle of the cell as a share of the board, measured from its centre: on a
        // board of size 5, cell 0 gives 0.1 - 0.5 = -0.4.
        var spots = corners.Select(point => new Vector2(point.x + .5f, point.y + .5f) / game.Board!.Board.boardSize - new Vector2(.5f));
        return [.. spots.Select(spot => finger.PlaceOf(game.Board!.Node, spot))];
    }

    void RunOutOfTime()
    {
        WaitFor(game.uiTimeUp);
        Picture("time_up");
        // A skipped video must give no time. A watched one refills the clock and keeps the line
        // linked by the hint.
        Game.SkipVideo("btnAds");
        Check(game.uiTimeUp.IsShowing);
        Game.WatchVideo("btnAds");
        Check(game.clock.Fill > .95f && Board.IsLinked(0));
        WaitFor(game.uiTimeUp);
        Tap("btnOk");
    }
}
