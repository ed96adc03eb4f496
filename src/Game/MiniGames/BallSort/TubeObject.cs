using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>A tube and the balls that belong to it, also those that are still on their way.</summary>
public sealed class TubeObject : Component, IPressHandler
{
    public const int MAX_BALL = 4;

    /// <summary>Heights above the foot.</summary>
    const float FirstSlot = 62, SlotStep = 66, TopHeight = 354;

    public Image imgTube = null!;
    public Node glow = null!, fireworks = null!;
    public Action<TubeObject>? onClickTube;

    /// <summary>From the bottom up.</summary>
    public List<BallObject> Balls { get; } = [];

    /// <summary>How many balls fit. Only the added tube starts with fewer than four.</summary>
    public int Room
    {
        get;
        set
        {
            field = value;
            imgTube.Picture = "games/BallSort/tube_" + value;
        }
    } = MAX_BALL;

    public bool IsEmpty => Balls.Count == 0;
    public bool IsTubeResolved => Balls.Count == MAX_BALL && Balls.TrueForAll(ball => ball.type == Balls[0].type);

    /// <summary>Where a lifted ball waits, and where the top ball rests.</summary>
    public Vector2 PosTop => Node.Position + new Vector2(0, TopHeight);
    public Vector2 PosLast => PosOf(Balls.Count - 1);

    public Vector2 PosOf(int slot) => Node.Position + new Vector2(0, FirstSlot + SlotStep * slot);

    public bool Takes(BallObject ball) => Balls.Count < Room && (IsEmpty || Balls[^1].type == ball.type);

    public BallObject GiveTopTo(TubeObject other)
    {
        var ball = Balls[^1];
        Balls.RemoveAt(Balls.Count - 1);
        other.Balls.Add(ball);
        return ball;
    }

    void IPressHandler.Pressed(Pointer pointer) => onClickTube?.Invoke(this);
}
