using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

namespace LinkDot;

/// <summary>Shows one level's board and turns the pointer's way into cells.</summary>
public sealed class BoardManager : Component, IPressHandler, IDragHandler, IReleaseHandler
{
    /// <summary>The size of a cell in the pictures, which are scaled to fit.</summary>
    const float CellSize = 100;

    /// <summary>How often the way between two reports of the pointer is sampled, per cell.</summary>
    const float SamplesPerCell = 8;
    const float PulseBy = .1f, PulseSeconds = 1.6f, LeaveSeconds = .35f;

    public Node boardRoot = null!, cellPrefab = null!, edgePrefab = null!, linkPrefab = null!, dotPrefab = null!;

    /// <summary>Of the paths, by colour index.</summary>
    public List<Color> colors = [];

    /// <summary>Each cell has the outline and the colour of the segment that leads into it.</summary>
    readonly Dictionary<LinkDotCell, (Node Edge, Image Link)> segments = [];
    readonly Dictionary<LinkDotCell, Node> dots = [];
    readonly Dictionary<Node, Tween> pulses = [];
    readonly HashSet<int> linked = [];

    /// <summary>In cells from the lower left corner. Null while nothing is drawn.</summary>
    Vector2? pointerAt;
    Action onComplete = null!;

    public LinkDotBoard Board { get; private set; } = null!;

    public void Init(LinkDotData level, Action onComplete)
    {
        this.onComplete = onComplete;
        Node.Active = true;
        Board = new(level);
        boardRoot.Scale = new(Node.Width / (CellSize * level.r));
        foreach (var cell in Board.Cells)
        {
            Place(cellPrefab, cell);
            segments[cell] = (edgePrefab.Copy(), linkPrefab.Copy().Get<Image>()!);
            if (!cell.isDot) continue;
            dots[cell] = Place(dotPrefab, cell);
            dots[cell].GetBelow<Image>()!.Picture = "games/LinkDot/dots/" + cell.color;
        }
        Deal.PopIn([.. dots.Values]);
    }

    Node Place(Node prefab, LinkDotCell cell)
    {
        var copy = prefab.Copy();
        copy.Active = true;
        copy.Position = PositionOf(cell);
        return copy;
    }

    Vector2 PositionOf(LinkDotCell cell) => (new Vector2(cell.col, cell.row) - new Vector2(Board.boardSize - 1) / 2) * CellSize;

    /// <summary>Fades out over the next board, and takes no more presses.</summary>
    public void ClearBoard()
    {
        Get<TouchBox>()!.Enabled = Enabled = false;
        Node.SiblingIndex = int.MaxValue;
        Node.FadeTo(0, LeaveSeconds).Eased(Ease.In).Then(Node.Destroy);
    }

    public void OnUseBoost()
    {
        Board.OnUseBoost();
        Settle();
    }

    void IPressHandler.Pressed(Pointer pointer)
    {
        pointerAt = InCells(pointer);
        if (CellAt(pointerAt.Value) is not { } cell) return;
        Board.Press(cell);
        if (cell.isDot) Pulse(cell.color);
        Show();
    }

    void IDragHandler.Dragged(Pointer pointer) => Trace(pointer);
    void IDragHandler.DragEnded(Pointer pointer) { }

    void IReleaseHandler.Released(Pointer pointer)
    {
        Trace(pointer);
        Release();
    }

    /// <summary>Ends the stroke, if one is being drawn.</summary>
    public void Release()
    {
        if (pointerAt == null) return;
        pointerAt = null;
        Board.Release();
        Settle();
    }

    /// <summary>Visits every cell on the way from the last report, however fast the pointer was.</summary>
    void Trace(Pointer pointer)
    {
        if (pointerAt is not { } from) return;
        var to = InCells(pointer);
        pointerAt = to;
        float samples = MathF.Ceiling(Vector2.Distance(from, to) * SamplesPerCell);
        for (int i = 1; i <= samples; i++)
            if (CellAt(Vector2.Lerp(from, to, i / samples)) is { } cell) Board.MoveOver(cell);
        Show();
    }

    Vector2 InCells(Pointer pointer) => pointer.In(boardRoot) / CellSize + new Vector2(Board.boardSize) / 2;
    LinkDotCell? CellAt(Vector2 inCells) => Board.At((int)MathF.Floor(inCells.Y), (int)MathF.Floor(inCells.X));

    void Settle()
    {
        Show();
        if (Board.IsSolved) onComplete();
    }

    void Show()
    {
        foreach (var (edge, link) in segments.Values) edge.Active = link.Node.Active = false;
        foreach (var (color, path) in Board.Paths.Index())
        {
            for (int i = 1; i < path.Count; i++) ShowSegment(path[i - 1], path[i]);
            if (!Board.IsLinked(color)) linked.Remove(color);
            else if (linked.Add(color)) Effects.Show("ring", dots[path[^1]]);
        }
    }

    void ShowSegment(LinkDotCell from, LinkDotCell to)
    {
        var (edge, link) = segments[to];
        link.Tint = colors[to.color];
        edge.Active = link.Node.Active = true;
        edge.Position = link.Node.Position = (PositionOf(from) + PositionOf(to)) / 2;
        edge.Rotation = link.Node.Rotation = from.row == to.row ? 0 : 90;
    }

    /// <summary>Shows where the partner of the pressed dot is.</summary>
    void Pulse(int color)
    {
        foreach (var dot in dots.Where(d => d.Key.color == color).Select(d => d.Value.Children[0]))
        {
            pulses.GetValueOrDefault(dot)?.Complete();
            pulses[dot] = dot.Punch(PulseBy, PulseSeconds);
        }
    }
}
