/*
 * Turns taps into calls on the board's rules and animates what they return; where a ball belongs
 * is decided by the board alone. SetUpTubeLayout creates the board and must run before anything
 * else. The lists of tubes and balls run parallel to the board's tubes and ball ids, so the order
 * in which they are filled matters. Moves and undos raise a count of flights that OnLanded lowers,
 * and Settled comes when it reaches zero.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Layouts;

namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>Shows a <see cref="BallSortBoard"/> and hands it the taps. A move counts at once and its ball follows.</summary>
public sealed class TubeLayout : Component
{
    const float MovingBallTime = .15f, FadeSeconds = .2f;

    /// <summary>The row's greatest width, the greatest distance of two tubes, and how many fit at full size.</summary>
    const float RowWidth = 940, WidestStep = 140, FullSizeCount = 8.4f;

    public TubeObject tubePrefab = null!;
    public BallObject ballPrefab = null!;
    public Node rootTubes = null!, rootBalls = null!;

    [Names("effect")]
    public List<string> winingFx = [];

    readonly List<TubeObject> tubeList = [];
    readonly List<BallObject> ballList = [];
    /// <summary>
    /// Counts moves and undos only. A lift or a refusal does not make IsMoving true and does not
    /// lead to Settled.
    /// </summary>
    int flying;

    /// <summary>A tube was solved (1), or is solved no longer (-1).</summary>
    public event Action<int>? SolvedChanged;

    /// <summary>The last flying ball has landed.</summary>
    public event Action? Settled;

    public BallSortBoard Board { get; private set; } = null!;
    public IReadOnlyList<TubeObject> Tubes => tubeList;
    public bool IsMoving => flying > 0;

    /// <summary>
    /// The id works as an index because the balls are made in the order of bubbleTypes, by which
    /// the board numbers them too.
    /// </summary>
    public BallObject BallAt(BallPlace place) => ballList[place.Ball.Id];
    public Vector2 PosOf(BallPlace place) => tubeList[place.Tube].PosOf(place.Slot);

    public void SetUpTubeLayout(LevelData level)
    {
        Board = new(level);
        rootTubes.DestroyChildren();
        rootBalls.DestroyChildren();
        tubeList.Clear();
        ballList.Clear();
        foreach (var tube in Board.Tubes) MakeTube(tube);
        foreach (int color in level.bubbleTypes) MakeBall(color);
        flying = 0;
        Arrange();
        Node.Opacity = 0;
        Node.FadeTo(1, FadeSeconds);
    }

    public void FadeOut() => Node.FadeTo(0, FadeSeconds);

    public void FillBall()
    {
        // The board goes first because Arrange reads its places. The glows go last because Arrange
        // lands flights, and a landing that solves a tube lights its glow.
        Board.FillBall();
        Arrange();
        foreach (var tube in tubeList) tube.glow.Active = false;
    }

    public void AddTube()
    {
        // AddedTube is null until the board has grown. The board also puts back a lifted ball, and
        // Arrange then moves its picture into the slot.
        Board.AddTube();
        MakeTube(Board.AddedTube!);
        Arrange();
    }

    /// <summary>Makes room for one more ball in the added tube.</summary>
    public void AddTubePart() => tubeList[^1].ShowRoom(++Board.AddedTube!.Room);

    void MakeTube(Tube shown)
    {
        var tube = tubePrefab.Node.Copy(rootTubes).Get<TubeObject>()!;
        tube.Node.Active = true;
        // The count before adding is the new tube's index, which equals its index on the board as
        // long as tubes are made in board order.
        tube.id = tubeList.Count;
        tube.onClickTube = OnClickTubeObject;
        tube.ShowRoom(shown.Room);
        tubeList.Add(tube);
    }

    void MakeBall(int color)
    {
        var ball = ballPrefab.Node.Copy(rootBalls).Get<BallObject>()!;
        ball.Init(color);
        ballList.Add(ball);
    }

    /// <summary>Spreads the tubes over the row and puts every ball into its slot.</summary>
    void Arrange()
    {
        float scale = Math.Min(1, FullSizeCount / tubeList.Count);
        // Divided by the scale because the tubes stand inside the scaled node. With 12 tubes the
        // scale is 8.4 / 12 = .7 and the step 78.3 / .7 = 111.9, which shows as 78.3 again. With 8
        // the scale is 1 and the step 117.5.
        float step = Math.Min(WidestStep, RowWidth / tubeList.Count) / scale;
        Node.Scale = new(scale);
        foreach (var tube in tubeList)
        {
            tube.Node.Width = step;
            // Centres the row on 0: three tubes with a step of 140 stand at -140, 0 and 140.
            tube.Node.Position = new((tube.id - (tubeList.Count - 1) / 2f) * step, 0);
        }
        foreach (var place in Board.Places)
        {
            // Landing comes first, or a flight under way would go on to carry the ball out of its
            // slot.
            BallAt(place).Land();
            BallAt(place).Node.Position = PosOf(place);
        }
    }

    void OnClickTubeObject(TubeObject tube)
    {
        // The lifted ball is kept here because Drop clears it on the board even when it refuses,
        // and ShowRefusal must know which ball to lower. A second tap on the same tube is such a
        // refusal.
        if (Board.Lifted is not { } lifted)
        {
            if (Board.Lift(tube.id) is { } top) ShowLift(top);
        }
        else if (Board.Drop(tube.id) is { } step) ShowMove(step);
        else ShowRefusal(lifted);
    }

    void ShowLift(BallPlace place)
    {
        BallAt(place).Fly().Append(Hover(place));
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Popup);
    }

    void ShowRefusal(BallPlace place)
    {
        BallAt(place).Fly().Append(Drop(place));
        AudioManager.Instance.PlayAudio(AudioConstant.Close_Popup);
    }

    void ShowMove(StepMove step)
    {
        // Each count up needs exactly one OnLanded, or Settled would come too early or not at all.
        flying++;
        BallAt(step.To).Fly().Append(Hover(step.To)).Append(Drop(step.To)).Then(() =>
        {
            // Before OnLanded, so that the tube's points are in before Settled can end the board.
            if (step.Solves) Celebrate(tubeList[step.To.Tube]);
            OnLanded();
        });
    }

    void Celebrate(TubeObject tube)
    {
        AudioManager.Instance.PlayAudio(AudioConstant.Tube_Resolved);
        tube.glow.Active = true;
        // Needs at least one effect name; an empty list would throw.
        Effects.Show(winingFx[Stage.Random.Next(winingFx.Count)], tube.fireworks);
        SolvedChanged?.Invoke(1);
    }

    /// <summary>A lifted ball sinks into its slot first; then the last move's ball flies back.</summary>
    public void DoUndoMove()
    {
        // Needs a move in the history, since the board pops it unasked; TakeBack checks this
        // before it calls.
        var (putBack, step) = Board.Undo();
        tubeList[step.To.Tube].glow.Active = false;
        // The points go as the ball takes off, whereas a solved tube is paid on landing.
        if (step.Solves) SolvedChanged?.Invoke(-1);

        flying++;
        var flight = BallAt(step.To).Fly();
        // If the lifted ball is the one that moved, it sinks and flies back in a single sequence.
        // If it is another, that one sinks by itself while this flight waits just as long.
        if (putBack == step.To) flight.Append(Sink(step.To));
        else if (putBack is { } other)
        {
            BallAt(other).Fly().Append(Sink(other));
            flight.Wait(MovingBallTime);
        }
        flight.Append(Hover(step.To)).Append(Hover(step.From)).Append(Drop(step.From)).Then(OnLanded);
    }

    void OnLanded()
    {
        AudioManager.Instance.PlayAudio(AudioConstant.Close_Popup);
        // With two balls in the air the count goes 2, 1, 0, and only the second landing raises
        // Settled.
        if (--flying == 0) Settled?.Invoke();
    }

    Tween Hover(BallPlace place) => BallAt(place).Node.MoveTo(tubeList[place.Tube].PosTop, MovingBallTime);
    Tween Sink(BallPlace place) => BallAt(place).Node.MoveTo(PosOf(place), MovingBallTime);
    Tween Drop(BallPlace place) => Sink(place).Eased(Ease.OutBounce);
}
