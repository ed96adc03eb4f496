/*
 * Plays two runs of ball sort and compares the board's data with the balls as drawn, so that a
 * move taken back must be right in both. The first run goes from refused moves through the
 * boosters and solved boards to the end of its time, and its 15 rubies are the balance checked at
 * the end. The second starts over at level 1. Booster counts carry over between the steps: undo
 * goes from 3 to 2 to 1, so the order of the calls matters.
 */
using BallSort = Pexwick.MiniGame.BallSort.Data.GameManager;
using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Bot;

/// <summary>Ball sort with its three boosters, both offers and a second run.</summary>
sealed class BallSortTour : MiniGameTour
{
    BallSort game = null!;

    TubeLayout Row => game.tubeLayout;
    BallSortBoard Board => Row.Board;
    /// <summary>
    /// Writes the whole board as text, one group per tube, so that two boards can be compared for
    /// equality. Colours 1, 1, 2 in one tube and an empty tube after it give "112|".
    /// </summary>
    string Balls => string.Join('|', Board.Tubes.Select(tube => string.Concat(tube.Balls.Select(ball => ball.Color))));
    /// <summary>
    /// Compares each drawn ball with the spot its place in the data calls for, allowing less than
    /// one unit of distance.
    /// </summary>
    bool AreBallsInPlace => Board.Places.All(place => Vector2.Distance(Row.BallAt(place).Node.Position, Row.PosOf(place)) < 1);

    static bool IsUnsorted(Tube tube) => !tube.IsEmpty && !tube.IsTubeResolved;

    protected override void Play()
    {
        game = Enter<BallSort>("ball_sort");
        ReadHelp(game);
        RefuseMoves();
        UndoAndReset();
        AddTube();
        SolveBoards(8);
        Picture("late_board");
        Pause(game, () => Stage.SetFocus(false));
        BuyBooster(game, game.btnUndo);
        RunOutOfTime();
        Claim(game, rubies: 15);

        Tap("btnReplay");
        Expect((1, 0, 1), (game.currentLevel, game.currentScore, Tickets));
        WinInTheLastMoment();
        Pay(game.uiNMT!, price: 3);
        Tap("btnPause", "btnQuit");
        Picture("no_reward");
        Expect(15, Rubies);
        Leave(game);
    }

    void RefuseMoves()
    {
        string start = Balls;
        // None of these taps may count as a move, so undo and reset find nothing to take back and
        // must leave both counts at 3.
        Game.TapFast(Row.Tubes[^1], Row.Tubes[0], Row.Tubes[1], Row.Tubes[0], Row.Tubes[0]);
        Tap("btnUndo", "btnReset");
        Expect((start, 3, 3), (Balls, Boosters(BoostType.MiniGameUndo), Boosters(BoostType.MiniGameReset)));
    }

    void UndoAndReset()
    {
        string start = Balls;
        SolveOneTube();
        // Lifts a ball after the tube is solved, so the undo comes while one is raised. It must
        // also put that ball down, which the count of 0 glowing tubes shows.
        Game.TapFast(Row.Tubes.First(tube => IsUnsorted(Board.Tubes[tube.id])));
        Game.Run(.2f);
        Picture("board");
        Tap("btnUndo");
        Game.Run(.2f);
        Expect((0, 2, 0), (game.currentScore, Boosters(BoostType.MiniGameUndo), Row.Tubes.Count(tube => tube.glow.Active)));
        Check(AreBallsInPlace);

        SolveOneTube();
        Tap("btnReset");
        Expect((start, 0, 2, true), (Balls, game.currentScore, Boosters(BoostType.MiniGameReset), AreBallsInPlace));

        // This time the lifted ball is the one that has to go back.
        Game.TapFast(Row.Tubes[0], Row.Tubes[^1], Row.Tubes[^1]);
        Tap("btnUndo");
        // The undone ball needs time to fly back, and its position is compared only once the row
        // is still.
        Game.WaitUntil(() => !Row.IsMoving);
        Expect((start, 1, true), (Balls, Boosters(BoostType.MiniGameUndo), AreBallsInPlace));
    }

    void SolveOneTube()
    {
        // The score is read first because it rises only after the last ball has landed; the wait
        // covers both the score and the movement.
        int score = game.currentScore;
        Game.Sort(Row, until: () => Board.SolvedByMoves > 0);
        Game.WaitUntil(() => game.currentScore > score && !Row.IsMoving);
    }

    void AddTube()
    {
        DataMiniGame.AddMiniGameBooster(BoostType.MiniGameAddTube, 2);
        Tap("btnAddTube");
        var added = Board.AddedTube!;
        Game.TapFast(Row.Tubes[0], Row.Tubes[^1]);
        Game.Run(.5f);
        Picture("added_tube");
        // With the earlier tap the button is used five times in all, and the tube must end with
        // room for 4 and one booster left.
        Tap("btnAddTube", "btnAddTube", "btnAddTube", "btnAddTube");
        Expect((1, 4, 1), (added.Balls.Count, added.Room, Boosters(BoostType.MiniGameAddTube)));
    }

    void SolveBoards(int count)
    {
        Game.Solve(game);
        Check(Board.AddedTube == null);
        // Counted before the board is solved: each filled tube is worth one point, so 5 filled
        // tubes raise the score by 5.
        int tubes = Board.Tubes.Count(tube => !tube.IsEmpty), score = game.currentScore;
        Game.Solve(game);
        Expect((3, score + tubes), (game.currentLevel, game.currentScore));
        while (game.currentLevel <= count) Game.Solve(game);
        Game.Run(.5f);
    }

    void RunOutOfTime()
    {
        // Paying 3 gives back half the clock and keeps the progress. After the next timeout the
        // second chance for 5 puts back the board and score from before the solved tube.
        string start = Balls;
        int score = game.currentScore;
        SolveOneTube();
        Pay(game.uiNMT!, price: 3);
        Check(game.clock.Fill is > .45f and <= .5f && game.currentScore > score);
        Refuse(game.uiNMT!);
        Pay(game.uiSecondChance, price: 5);
        Expect((start, score), (Balls, game.currentScore));
        Refuse(game.uiNMT!, game.uiSecondChance);
    }

    /// <summary>The clock runs out while the winning ball flies.</summary>
    void WinInTheLastMoment()
    {
        // Stops when two unsorted tubes hold 1 and 3 balls, the only way two counts multiply to 3,
        // so that one more move can finish the board.
        Game.Sort(Row, until: () => Board.Tubes.Where(IsUnsorted).ToList() is [var a, var b] && a.Balls.Count * b.Balls.Count == 3);
        Game.WaitUntil(() => game.clock.Fill < .003f, 200);
        Game.Sort(Row, until: () => false);
        // The loss must be seen first, with the ball still in the air, and the landing must then
        // turn it into a win that leads to level 2.
        Game.WaitUntil(() => game.gameState == GameState.LOSE, 1);
        Game.WaitUntil(() => game.currentLevel == 2, 2);
    }
}
