using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Pack.Boards;

/// <summary>Shuffles ball-sort boards until enough of them can be solved in their difficulty's time.</summary>
static class BallSortBoards
{
    /// <summary>What a person needs for a move, thinking and detours included.</summary>
    public const float SecondsPerMove = 3.5f;
    const int EmptyTubes = 2;

    /// <summary>The fewest and the most colours of each difficulty, by its folder.</summary>
    static readonly Dictionary<string, (int Fewest, int Most)> colors = new()
    {
        ["normal"] = (3, 4),
        ["advanced"] = (5, 5),
        ["master"] = (6, 7),
        ["expert"] = (8, 8),
        ["genius"] = (9, 10),
    };

    /// <summary>From the shortest solution to the longest.</summary>
    public static IEnumerable<LevelData> Make(LevelDifficulty difficulty, Random random)
    {
        var (fewest, most) = colors[difficulty.source_dir];
        var boards = new List<(LevelData Level, int Moves)>();
        while (boards.Count <= difficulty.max_level - difficulty.min_level)
        {
            var level = Shuffle(fewest + boards.Count % (most - fewest + 1), random);
            if (IsWellMixed(level) && BallSortSolver.Solve(level) is { } moves && moves.Count * SecondsPerMove <= difficulty.time)
                boards.Add((level, moves.Count));
        }
        return boards.OrderBy(board => board.Moves).Select(board => board.Level);
    }

    static LevelData Shuffle(int colorCount, Random random)
    {
        int[] balls = [.. Enumerable.Range(0, colorCount * Tube.MAX_BALL).Select(i => i / Tube.MAX_BALL)];
        random.Shuffle(balls);
        return new() { numStack = colorCount + EmptyTubes, bubbleTypes = [.. balls] };
    }

    /// <summary>No tube starts with three alike.</summary>
    static bool IsWellMixed(LevelData level) =>
        level.bubbleTypes.Chunk(Tube.MAX_BALL).All(tube => tube.CountBy(color => color).All(same => same.Value < 3));
}
