using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Pack.Boards;

/// <summary>Finds a short solution of a ball-sort board, though not always the shortest.</summary>
public static class BallSortSolver
{
    const int Full = Tube.MAX_BALL;

    /// <summary>How much more the way still to go counts than the way behind. 1 would find the shortest, slowly.</summary>
    const int Greed = 2;

    /// <summary>A board, each tube a text with a letter for each ball from the bottom up, and how it was reached.</summary>
    sealed record Position(string[] Tubes, Position? Before, (int From, int To) Move, int Moves);

    /// <summary>The moves by tube index; null if there is no solution.</summary>
    public static List<(int From, int To)>? Solve(LevelData level)
    {
        var filled = level.bubbleTypes.Chunk(Full);
        return Solve(filled.Concat(Enumerable.Repeat<int[]>([], level.numStack - filled.Count())));
    }

    /// <param name="tubes">The colours in each tube, from the bottom up.</param>
    public static List<(int From, int To)>? Solve(IEnumerable<IEnumerable<int>> tubes)
    {
        var open = new PriorityQueue<Position, int>();
        var seen = new HashSet<string>();
        open.Enqueue(new([.. tubes.Select(balls => string.Concat(balls.Select(color => (char)('a' + color))))], null, default, 0), 0);
        while (open.TryDequeue(out var position, out _))
        {
            if (Array.TrueForAll(position.Tubes, tube => tube == "" || IsSolved(tube))) return MovesTo(position);
            foreach (var next in Following(position))
                if (seen.Add(string.Join(' ', next.Tubes.Order(StringComparer.Ordinal))))
                    open.Enqueue(next, next.Moves + Greed * Misplaced(next.Tubes));
        }
        return null;
    }

    static List<(int From, int To)> MovesTo(Position position) =>
        position.Before == null ? [] : [.. MovesTo(position.Before), position.Move];

    static bool IsSolved(string tube) => tube.Length == Full && Base(tube) == Full;

    /// <summary>How many balls of one colour the tube begins with.</summary>
    static int Base(string tube) => tube.Length - tube.AsSpan().TrimStart(tube[0]).Length;

    /// <summary>The balls that have to move: all but the longest base of each colour.</summary>
    static int Misplaced(string[] tubes) =>
        tubes.Sum(tube => tube.Length) - tubes.Where(tube => tube != "").GroupBy(tube => tube[0]).Sum(same => same.Max(Base));

    static IEnumerable<Position> Following(Position position)
    {
        var tubes = position.Tubes;
        for (int from = 0; from < tubes.Length; from++)
        {
            if (tubes[from] is not [.., var ball] || IsSolved(tubes[from])) continue;
            for (int to = 0; to < tubes.Length; to++)
            {
                if (to == from || tubes[to].Length == Full || tubes[to] is [.., var top] && top != ball) continue;
                string[] moved = [.. tubes];
                moved[from] = tubes[from][..^1];
                moved[to] += ball;
                yield return new(moved, position, (from, to), position.Moves + 1);
            }
        }
    }
}
