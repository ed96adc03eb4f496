namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>The rules of sorting: what lifting, dropping and the three boosters do to the tubes.</summary>
public sealed class BallSortBoard
{
    readonly LevelData levelData;
    readonly List<Tube> tubes;
    readonly Stack<StepMove> listStepMoved = [];

    public BallSortBoard(LevelData level)
    {
        levelData = level;
        tubes = [.. Enumerable.Range(0, level.numStack).Select(_ => new Tube())];
        FillBall();
    }

    public IReadOnlyList<Tube> Tubes => tubes;
    public IEnumerable<BallPlace> Places => tubes.SelectMany((tube, i) => tube.Balls.Select((ball, slot) => new BallPlace(ball, i, slot)));

    /// <summary>The ball that waits above its tube, to which it still belongs. Null if there is none.</summary>
    public BallPlace? Lifted { get; private set; }

    /// <summary>Only one tube can be added to a board. Null before that.</summary>
    public Tube? AddedTube => tubes.ElementAtOrDefault(levelData.numStack);

    public bool HasMoves => listStepMoved.Count > 0;
    public int SolvedByMoves => listStepMoved.Count(step => step.Solves);

    public bool CheckGameWin() => tubes.TrueForAll(tube => tube.IsEmpty || tube.IsTubeResolved);

    /// <summary>Null if the tube is empty or solved.</summary>
    public BallPlace? Lift(int tube) => Lifted = tubes[tube].IsEmpty || tubes[tube].IsTubeResolved ? null : TopOf(tube);

    /// <summary>Null if the tube refuses the lifted ball, which is then back in its slot.</summary>
    public StepMove? Drop(int tube)
    {
        if (PutBack() is not { } from || from.Tube == tube || !tubes[tube].Takes(from.Ball)) return null;
        MoveTop(from.Tube, tube);
        var step = new StepMove(from, TopOf(tube), tubes[tube].IsTubeResolved);
        listStepMoved.Push(step);
        return step;
    }

    /// <summary>Puts a lifted ball back, and takes back the last move.</summary>
    public (BallPlace? PutBack, StepMove Undone) Undo()
    {
        var step = listStepMoved.Pop();
        MoveTop(step.To.Tube, step.From.Tube);
        return (PutBack(), step);
    }

    /// <summary>The balls as the board began. An added tube stays, empty.</summary>
    public void FillBall()
    {
        PutBack();
        listStepMoved.Clear();
        foreach (var tube in tubes) tube.Balls.Clear();
        foreach (var (id, color) in levelData.bubbleTypes.Index()) tubes[id / Tube.MAX_BALL].Balls.Add(new(id, color));
    }

    /// <summary>With room for one ball. A lifted ball is put back.</summary>
    public void AddTube()
    {
        PutBack();
        tubes.Add(new() { Room = 1 });
    }

    BallPlace? PutBack()
    {
        var lifted = Lifted;
        Lifted = null;
        return lifted;
    }

    BallPlace TopOf(int tube) => new(tubes[tube].Balls[^1], tube, tubes[tube].Balls.Count - 1);

    void MoveTop(int from, int to)
    {
        var top = TopOf(from);
        tubes[from].Balls.RemoveAt(top.Slot);
        tubes[to].Balls.Add(top.Ball);
    }
}
