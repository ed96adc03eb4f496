/*
 * Plays short strings of taps on a ball sorting board and compares the tubes, the number solved,
 * the win and the lifted ball. The board starts as 1112, 2221 and two empty tubes, with the top
 * ball last.
 */
using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Tests;

public sealed class BallSortTests
{
    /// <summary>Tube by tube from the bottom up; the last two are empty.</summary>
    readonly BallSortBoard board = new(new() { numStack = 4, bubbleTypes = [1, 1, 1, 2, 2, 2, 2, 1] });

    string Balls => string.Join('|', board.Tubes.Select(tube => string.Concat(tube.Balls.Select(ball => ball.Color))));

    /// <summary>A digit taps that tube; u is undo, r is reset, and + adds the tube.</summary>
    void Play(string taps)
    {
        // A digit lifts when nothing is held and drops otherwise, so "02" moves a ball from tube 0
        // to tube 2. Spaces are for reading only.
        foreach (char tap in taps.Replace(" ", ""))
        {
            if (tap == 'u') board.Undo();
            else if (tap == 'r') board.FillBall();
            else if (tap == '+') board.AddTube();
            else if (board.Lifted == null) board.Lift(tap - '0');
            else board.Drop(tap - '0');
        }
    }

    [Theory]
    [InlineData("02", "111|2221|2|", 0, false)]
    [InlineData("2 02 12 22", "111|2221|2|", 0, false)]
    [InlineData("12 10", "1112|222|1|", 0, false)]
    [InlineData("02 10 0", "1111|222|2|", 1, false)]
    [InlineData("02 10 21", "1111|2222||", 2, true)]
    [InlineData("02 10 u", "111|2221|2|", 0, false)]
    [InlineData("02 10 1 u 2 u", "1112|2221||", 0, false)]
    [InlineData("0 + 04 12 14", "111|222|1||2", 0, false)]
    [InlineData("+ 04 10 1 r", "1112|2221|||", 0, false)]
    public void Taps_and_boosters_move_the_balls(string taps, string balls, int solved, bool won)
    {
        Play(taps);
        // Nothing may stay lifted: refused drops, undo, reset and a new tube all put the ball
        // down. In "0 + 04 12 14" the added tube takes one ball and refuses a second of the same
        // colour.
        Assert.Equal((balls, solved, won, null), (Balls, board.SolvedByMoves, board.CheckGameWin(), board.Lifted));
    }
}
