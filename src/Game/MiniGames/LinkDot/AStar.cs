namespace LinkDot;

/// <summary>Finds a route over walkable cells. Steps cost nothing, so it always follows the cell nearest to the goal.</summary>
public static class AStar
{
    /// <summary>Columns first, so that of two equal corners the one in the start's row wins.</summary>
    static readonly (int Row, int Col)[] steps = [(0, -1), (0, 1), (-1, 0), (1, 0)];

    /// <summary>Without the start and with the goal, which need not be walkable. Empty if there is no route.</summary>
    public static List<LinkDotCell> FindPath(LinkDotCell start, LinkDotCell goal, LinkDotBoard board)
    {
        List<LinkDotCell> open = [start];
        Dictionary<LinkDotCell, LinkDotCell> cameFrom = new() { [start] = start };
        while (open.MinBy(cell => new Vector2(cell.row - goal.row, cell.col - goal.col).LengthSquared()) is { } nearest)
        {
            if (nearest == goal) return RouteTo(goal);
            open.Remove(nearest);
            foreach (var next in board.Around(nearest, steps))
                if ((next.walkable || next == goal) && cameFrom.TryAdd(next, nearest)) open.Add(next);
        }
        return [];

        List<LinkDotCell> RouteTo(LinkDotCell cell) => cell == start ? [] : [.. RouteTo(cameFrom[cell]), cell];
    }
}
