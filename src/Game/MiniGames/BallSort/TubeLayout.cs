using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Layouts;

namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>The row of tubes: lifting, moving and taking back. A move counts at once and its ball follows.</summary>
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
    readonly Stack<StepMove> listStepMoved = [];
    LevelData levelData = null!;
    TubeObject? selectedTube;
    int flying;

    /// <summary>A tube was solved (1), or is solved no longer (-1).</summary>
    public event Action<int>? SolvedChanged;

    /// <summary>The last flying ball has landed.</summary>
    public event Action? Settled;

    public IReadOnlyList<TubeObject> Tubes => tubeList;
    public bool IsMoving => flying > 0;
    public bool HasMoves => listStepMoved.Count > 0;
    public int SolvedByMoves => listStepMoved.Count(step => step.Solves);

    /// <summary>Only one tube can be added to a board. Null before that.</summary>
    public TubeObject? AddedTube => tubeList.ElementAtOrDefault(levelData.numStack);

    public bool CheckGameWin() => tubeList.TrueForAll(tube => tube.IsEmpty || tube.IsTubeResolved);

    public void SetUpTubeLayout(LevelData level)
    {
        levelData = level;
        foreach (var tube in tubeList) tube.Node.Destroy();
        tubeList.Clear();
        for (int i = 0; i < level.numStack; i++) MakeTube();
        FillBall();
        Node.Opacity = 0;
        Node.FadeTo(1, FadeSeconds);
    }

    public void FadeOut() => Node.FadeTo(0, FadeSeconds);

    /// <summary>The balls as the board began. An added tube stays, empty.</summary>
    public void FillBall()
    {
        rootBalls.DestroyChildren();
        listStepMoved.Clear();
        flying = 0;
        foreach (var tube in tubeList)
        {
            tube.Balls.Clear();
            tube.glow.Active = false;
        }
        foreach (var (index, type) in levelData.bubbleTypes.Index())
        {
            var ball = ballPrefab.Node.Copy(rootBalls).Get<BallObject>()!;
            ball.Init(type);
            tubeList[index / TubeObject.MAX_BALL].Balls.Add(ball);
        }
        Arrange();
    }

    public void AddTube()
    {
        MakeTube().Room = 1;
        Arrange();
    }

    TubeObject MakeTube()
    {
        var tube = tubePrefab.Node.Copy(rootTubes).Get<TubeObject>()!;
        tube.Node.Active = true;
        tube.onClickTube = OnClickTubeObject;
        tubeList.Add(tube);
        return tube;
    }

    /// <summary>Spreads the tubes over the row and puts every ball into its slot.</summary>
    void Arrange()
    {
        selectedTube = null;
        float scale = Math.Min(1, FullSizeCount / tubeList.Count);
        float step = Math.Min(WidestStep, RowWidth / tubeList.Count) / scale;
        Node.Scale = new(scale);
        foreach (var (index, tube) in tubeList.Index())
        {
            tube.Node.Width = step;
            tube.Node.Position = new((index - (tubeList.Count - 1) / 2f) * step, 0);
            foreach (var (slot, ball) in tube.Balls.Index())
            {
                ball.Land();
                ball.Node.Position = tube.PosOf(slot);
            }
        }
    }

    void OnClickTubeObject(TubeObject tube)
    {
        var source = selectedTube;
        selectedTube = null;
        if (source == null) Lift(tube);
        else if (source != tube && tube.Takes(source.Balls[^1])) Move(source, tube);
        else
        {
            source.Balls[^1].Fly().Append(Drop(source.Balls[^1], source.PosLast));
            AudioManager.Instance.PlayAudio(AudioConstant.Close_Popup);
        }
    }

    void Lift(TubeObject tube)
    {
        if (tube.IsEmpty || tube.IsTubeResolved) return;
        selectedTube = tube;
        tube.Balls[^1].Fly().Append(Glide(tube.Balls[^1], tube.PosTop));
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Popup);
    }

    void Move(TubeObject source, TubeObject target)
    {
        var ball = source.GiveTopTo(target);
        var step = new StepMove(source, target, target.IsTubeResolved);
        listStepMoved.Push(step);
        flying++;
        ball.Fly().Append(Glide(ball, target.PosTop)).Append(Drop(ball, target.PosLast)).Then(() =>
        {
            if (step.Solves) Celebrate(target);
            OnLanded();
        });
    }

    void Celebrate(TubeObject tube)
    {
        AudioManager.Instance.PlayAudio(AudioConstant.Tube_Resolved);
        tube.glow.Active = true;
        Effects.Show(winingFx[Stage.Random.Next(winingFx.Count)], tube.fireworks);
        SolvedChanged?.Invoke(1);
    }

    /// <summary>Puts a lifted ball back, then takes back the last move.</summary>
    public void DoUndoMove()
    {
        var (from, to, solved) = listStepMoved.Pop();
        var flight = to.Balls[^1].Fly();
        if (selectedTube is { Balls: [.., var lifted] })
        {
            if (selectedTube != to) lifted.Land();
            flight.Append(Glide(lifted, selectedTube.PosLast));
        }
        selectedTube = null;
        if (solved) SolvedChanged?.Invoke(-1);

        var ball = to.GiveTopTo(from);
        to.glow.Active = false;
        flying++;
        flight.Append(Glide(ball, to.PosTop)).Append(Glide(ball, from.PosTop)).Append(Drop(ball, from.PosLast)).Then(OnLanded);
    }

    void OnLanded()
    {
        AudioManager.Instance.PlayAudio(AudioConstant.Close_Popup);
        if (--flying == 0) Settled?.Invoke();
    }

    static Tween Glide(BallObject ball, Vector2 to) => ball.Node.MoveTo(to, MovingBallTime);
    static Tween Drop(BallObject ball, Vector2 to) => Glide(ball, to).Eased(Ease.OutBounce);
}
