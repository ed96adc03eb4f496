/*
 * Plays a mini-game's current level by the taps a player would make. Solve picks a way of playing
 * from the runtime type of the game, then waits until the level number has risen or a panel is
 * open. The ways to play send their taps through TapFast, which runs one frame after each tap and
 * throws on the first one refused.
 */
using Lobbyhop.Pack.Boards;
using MemoryGrid;
using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Bot;

/// <summary>Solves the boards of the mini-games by taps, as fast as they allow.</summary>
public static class MiniGamePlayer
{
    public static void Solve(this WholeGame whole, PromotableGame game)
    {
        // Read before the first tap, because the wait at the end compares against it.
        int level = game.currentLevel;
        switch (game)
        {
            case Pexwick.MiniGame.BallSort.Data.GameManager sort: whole.Sort(sort.tubeLayout, until: () => false); break;
            case CardGame.GamePlayController cards: whole.FindPairs(cards); break;
            case GameController grid: whole.FindLights(grid); break;
        }
        whole.WaitUntil(() => game.currentLevel > level || game.HasOpenPanel);
    }

    /// <summary>A tap each frame, so that balls are picked while they still fly.</summary>
    public static void Sort(this WholeGame whole, TubeLayout row, Func<bool> until)
    {
        // TakeWhile keeps an unbroken run from the start, so the solver's indices still fit
        // row.Tubes.
        var tubes = row.Board.Tubes.TakeWhile(tube => tube.Room == Tube.MAX_BALL);
        foreach (var (from, to) in BallSortSolver.Solve(tubes.Select(tube => tube.Balls.Select(ball => ball.Color)))!)
        {
            if (until()) return;
            whole.TapFast(row.Tubes[from], row.Tubes[to]);
        }
    }

    public static void TapFast(this WholeGame whole, params IEnumerable<Component> things)
    {
        foreach (var thing in things)
        {
            if (!whole.Finger.Tap(thing)) throw whole.Failure($"{thing} cannot be tapped");
            whole.Frame();
        }
    }

    static void FindPairs(this WholeGame whole, CardGame.GamePlayController game)
    {
        foreach (var pair in game.Cards.Where(card => !card.isShow).GroupBy(card => card.cardId).ToList())
        {
            whole.TapFast(pair);
            whole.Run(.7f);
        }
    }

    static void FindLights(this WholeGame whole, GameController game)
    {
        whole.WaitUntil(() => !game.blockTouch.Active);
        // The squares are collected into a list before the first tap, so marking one cannot change
        // the query midway.
        whole.TapFast([.. whole.Stage.FindAll<ItemSquare>().Where(square => square is { isActive: true, IsMarked: false })]);
    }
}
