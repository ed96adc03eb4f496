using LinkDot;
using Point = LinkDot.LinkDotData.Point;

namespace Lobbyhop.Pack.Boards;

/// <summary>
/// Makes link-dot boards. Every cell starts as a path of its own; then paths join or take each other's ends at random. No
/// path ever runs beside itself, so none has a shortcut that would leave cells empty.
/// </summary>
static class LinkDotBoards
{
    public const int ShortestPath = 3;

    /// <summary>Runs of levels on one size, in which the paths get fewer and so longer.</summary>
    static readonly (int Count, int Size, int MostPaths, int FewestPaths)[] runs =
        [(3, 4, 4, 3), (11, 5, 5, 4), (18, 6, 7, 5), (20, 7, 8, 6), (18, 8, 10, 7), (10, 9, 11, 9)];

    public static IEnumerable<LinkDotData> Make(Random random) =>
        from run in runs
        from index in Enumerable.Range(0, run.Count)
        let pathCount = run.MostPaths - index * (run.MostPaths - run.FewestPaths + 1) / run.Count
        select new LinkDotData
        {
            r = run.Size,
            c = run.Size,
            p = run.Size,
            time = SecondsFor(run.Size),
            l = Weave(run.Size, pathCount, random).ConvertAll(path => new LinkDotData.Line(path)),
        };

    /// <summary>A look at the board, then a little over a second for each cell of the solution.</summary>
    static int SecondsFor(int size) => 10 + size * size * 5 / 4;

    public static bool AreNeighbours(Point a, Point b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y) == 1;

    static List<List<Point>> Weave(int size, int pathCount, Random random)
    {
        while (true)
        {
            var paths = Enumerable.Range(0, size * size).Select(i => new List<Point> { new(i % size, i / size) }).ToList();
            for (int tries = 0; tries < size * size * 1000; tries++)
            {
                Change(paths, mayJoin: paths.Count > pathCount, random);
                if (paths.Count == pathCount && paths.TrueForAll(path => path.Count >= ShortestPath)) return paths;
            }
        }
    }

    /// <summary>Lets a random path grow at one end, into the end of a neighbouring path.</summary>
    static void Change(List<List<Point>> paths, bool mayJoin, Random random)
    {
        var path = paths[random.Next(paths.Count)];
        path.Reverse();
        var others = paths.FindAll(other => other != path && AreNeighbours(path[^1], other[0]));
        if (others.Count == 0) return;

        var next = others[random.Next(others.Count)];
        if (mayJoin && CanAppend(path, next))
        {
            path.AddRange(next);
            paths.Remove(next);
        }
        else if (next.Count > 1 && CanAppend(path, next[..1]))
        {
            path.Add(next[0]);
            next.RemoveAt(0);
        }
    }

    static bool CanAppend(List<Point> path, List<Point> tail) => path.Sum(a => tail.Count(b => AreNeighbours(a, b))) == 1;
}
