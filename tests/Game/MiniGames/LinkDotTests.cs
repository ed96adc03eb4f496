/*
 * Draws strokes on a four by four board and compares the paths left on it, and whether it counts
 * as solved. xUnit builds the class anew for each case, so no stroke carries over. Play turns a
 * text into presses, moves, releases and hints, and Paths turns the board back into text in the
 * same notation.
 */
using LinkDot;

namespace Lobbyhop.Tests;

/// <summary>
/// Cells are named like a chessboard's. On this board colour 0 links a1 and d1, colour 1 a2 and d2, colour 2 a3 and a4;
/// the solution of colour 2 goes round by d3 and d4.
/// </summary>
public sealed class LinkDotTests
{
    const string First = "a1 b1 c1 d1", Second = "a2 b2 c2 d2", Third = "a3 b3 c3 d3 d4 c4 b4 a4";

    readonly LinkDotBoard board = new(new()
    {
        r = 4,
        l = [.. new[] { First, Second, Third }.Select(path => new LinkDotData.Line([.. path.Split(' ').Select(PointOf)]))],
    });

    /// <summary>
    /// The letter becomes the column and the digit the row, both from 0: c2 is (2, 1), which Play
    /// looks up as At(1, 2).
    /// </summary>
    static LinkDotData.Point PointOf(string name) => new(name[0] - 'a', name[1] - '1');

    /// <summary>
    /// Paths without cells are left out. The others come in the order of board.Paths, not in the
    /// order drawn: a2 b2 b1 and then a hint reads d1 c1 b1 a1, a2 b2.
    /// </summary>
    string Paths => string.Join(", ", board.Paths.Where(path => path.Count > 0)
        .Select(path => string.Join(' ', path.Select(cell => $"{(char)('a' + cell.col)}{cell.row + 1}"))));

    void Play(string strokes)
    {
        foreach (string stroke in strokes.Split(", "))
        {
            if (stroke == "hint")
            {
                board.OnUseBoost();
                continue;
            }
            var cells = stroke.Split(' ').Select(PointOf).Select(point => board.At(point.y, point.x)!).ToList();
            board.Press(cells[0]);
            // The pressed cell is moved over as well, so the one-cell stroke b1 is a press, a move
            // on the same cell and a release.
            cells.ForEach(board.MoveOver);
            board.Release();
        }
    }

    [Theory]
    [InlineData("an empty cell starts nothing", "b2 c2", "")]
    [InlineData("a lone dot is let go", "a1 b1 a1", "")]
    [InlineData("another colour's dot and a far cell are ignored", "a1 a2 c3 b1", "a1 b1")]
    [InlineData("a release beside the partner links", "a1 b1 c1", First)]
    [InlineData("a linked path grows no further", "a3 a4 a4 b4", "a3 a4")]
    [InlineData("moving back shortens", "a3 b3 c3 c2 b3", "a3 b3")]
    [InlineData("a press in the middle cuts", First + ", b1", "a1 b1")]
    [InlineData("a press on a dot starts anew", Third + ", a4 b4", "a4 b4")]
    [InlineData("a diagonal step takes the corner in its row", "a1 b2", "a1 b1 b2")]
    [InlineData("or else the other corner", "a2 b2 b1, a1 b1 c1 c2 b3", "a1 b1 c1 c2 c3 b3, a2 b2")]
    [InlineData("or else turns at its own corner", "a2 b2, a3 b3 c3 c2 c1, d1 c1 c2 c3 b2", "d1 c1 c2 b2, a3 b3")]
    [InlineData("crossing cuts the other path", Second + ", a1 b1 c1 c2", "a1 b1 c1 c2, a2 b2")]
    [InlineData("a path cut at its first step is gone", Second + ", a1 b1 b2", "a1 b1 b2")]
    [InlineData("a diagonal partner is reached through the corner", "a3 b3 a4", "a3 b3 b4 a4")]
    [InlineData("the way to the partner holds no cell twice", "a1 b1 c1 c2 d1", First)]
    [InlineData("a hint replaces its colour's path and cuts others", "a2 b2 b1, hint", "d1 c1 b1 a1, a2 b2")]
    [InlineData("a hinted path can be cut like any other", "hint, a2 b2 b1", "d1 c1, a2 b2 b1")]
    public void Strokes_draw_these_paths(string rule, string strokes, string paths)
    {
        Play(strokes);
        Assert.True(paths == Paths, $"{rule}: {Paths}");
    }

    /// <summary>
    /// Links alone do not solve: a3 a4 joins the last colour, but 4 + 4 + 2 = 10 of the 16 cells
    /// are filled. The fourth hint is one more than there are colours and must leave the board
    /// solved.
    /// </summary>
    [Theory]
    [InlineData($"{First}, {Second}, {Third}", true)]
    [InlineData("hint, hint, hint, hint", true)]
    [InlineData($"{First}, {Second}, a3 a4", false)]
    public void A_board_is_solved_only_with_every_cell_filled(string strokes, bool solved)
    {
        Play(strokes);
        Assert.Equal(solved, board.IsSolved);
    }
}
