namespace LinkDot;

/// <summary>The rules of drawing: what a press, a move and a release do to the paths.</summary>
public sealed class LinkDotBoard
{
    /// <summary>The order in which a released path looks for its partner dot.</summary>
    static readonly (int Row, int Col)[] snapOrder = [(-1, 0), (0, -1), (0, 1), (1, 0)];

    readonly LinkDotCell[] cells;
    readonly List<LinkDotCell>[] paths, resultPaths;
    int pickColor = LinkDotCell.NoColor;

    public LinkDotBoard(LinkDotData level)
    {
        boardSize = level.r;
        cells = [.. Enumerable.Range(0, boardSize * boardSize).Select(i => new LinkDotCell(i / boardSize, i % boardSize))];
        resultPaths = [.. level.l.Select(line => line.v.ConvertAll(point => At(point.y, point.x)!))];
        paths = [.. level.l.Select(_ => new List<LinkDotCell>())];
        foreach (var (color, solution) in resultPaths.Index())
            foreach (var end in solution.Take(1).Concat(solution.TakeLast(1)))
            {
                end.isDot = true;
                end.color = color;
            }
    }

    public int boardSize { get; }
    public IReadOnlyList<LinkDotCell> Cells => cells;

    /// <summary>By colour, each from the dot where it was begun.</summary>
    public IReadOnlyList<IReadOnlyList<LinkDotCell>> Paths => paths;

    /// <summary>Since dots count as cells, every pair is linked by then.</summary>
    public bool IsSolved => Array.TrueForAll(cells, cell => cell.filled);

    List<LinkDotCell> Picked => paths[pickColor];
    LinkDotCell Last => Picked[^1];
    bool CanGrow => !IsLinked(pickColor);

    public bool IsLinked(int color) => paths[color] is [_, .., { isDot: true }];

    /// <summary>Null outside the board.</summary>
    public LinkDotCell? At(int row, int col) =>
        row >= 0 && row < boardSize && col >= 0 && col < boardSize ? cells[row * boardSize + col] : null;

    public IEnumerable<LinkDotCell> Around(LinkDotCell cell, (int Row, int Col)[] steps) =>
        steps.Select(step => At(cell.row + step.Row, cell.col + step.Col)).OfType<LinkDotCell>();

    /// <summary>A dot begins its path anew; a cell of a path takes it up from there.</summary>
    public void Press(LinkDotCell cell)
    {
        pickColor = cell.color;
        if (pickColor == LinkDotCell.NoColor) return;
        if (cell.isDot) Shorten(pickColor, 0);
        Link(cell);
    }

    public void MoveOver(LinkDotCell cell)
    {
        if (pickColor == LinkDotCell.NoColor || cell == Last) return;
        bool isNear = Math.Abs(cell.row - Last.row) <= 1 && Math.Abs(cell.col - Last.col) <= 1;
        if (cell.color != pickColor)
        {
            if (isNear && !cell.isDot) LinkPath(cell);
        }
        else if (!cell.filled)
        {
            if (isNear) AStar.FindPath(Last, cell, this).ForEach(Link);
        }
        else if (!cell.isDot || Picked.Count == 2) Link(cell);
    }

    /// <summary>A path that ends beside its partner dot snaps onto it.</summary>
    public void Release()
    {
        if (pickColor == LinkDotCell.NoColor) return;
        var partner = Around(Last, snapOrder).FirstOrDefault(cell => cell.color == pickColor && !cell.filled);
        if (partner != null && Picked.Count > 1) Link(partner);
        EndStroke();
    }

    /// <summary>Lays the solution of the first colour whose cells are not all filled.</summary>
    public void OnUseBoost()
    {
        pickColor = Array.FindIndex(resultPaths, solution => solution.Exists(cell => !cell.filled));
        if (pickColor == LinkDotCell.NoColor) return;
        Shorten(pickColor, 0);
        foreach (var cell in Enumerable.Reverse(resultPaths[pickColor]))
        {
            Link(cell);
            cell.locked = true;
        }
        EndStroke();
    }

    void EndStroke()
    {
        pickColor = LinkDotCell.NoColor;
        for (int color = 0; color < paths.Length; color++)
            if (paths[color].Count == 1) Shorten(color, 0);
    }

    /// <summary>To a neighbour. A diagonal one is reached through a free corner, or through one that the path has already.</summary>
    void LinkPath(LinkDotCell target)
    {
        if (target.row == Last.row || target.col == Last.col)
        {
            if (CanGrow) Link(target);
            return;
        }
        LinkDotCell[] corners = [At(Last.row, target.col)!, At(target.row, Last.col)!];
        var corner = Array.Find(corners, c => c.color == LinkDotCell.NoColor && CanGrow)
            ?? Picked.FindLast(c => !c.isDot && corners.Contains(c));
        if (corner == null) return;
        Link(corner);
        Link(target);
    }

    /// <summary>Makes the cell the end of the picked path. Whichever path held it is cut there.</summary>
    void Link(LinkDotCell cell)
    {
        if (cell.filled) Shorten(cell.color, paths[cell.color].IndexOf(cell));
        cell.color = pickColor;
        cell.filled = true;
        Picked.Add(cell);
    }

    void Shorten(int color, int length)
    {
        var path = paths[color];
        foreach (var cell in path.Skip(length))
        {
            cell.filled = cell.locked = false;
            if (!cell.isDot) cell.color = LinkDotCell.NoColor;
        }
        path.RemoveRange(length, path.Count - length);
    }
}
