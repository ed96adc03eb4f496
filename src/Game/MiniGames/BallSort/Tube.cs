namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>A tube of a <see cref="BallSortBoard"/>.</summary>
public sealed class Tube
{
    public const int MAX_BALL = 4;

    /// <summary>From the bottom up.</summary>
    public List<Ball> Balls { get; } = [];

    /// <summary>How many balls fit. Only the added tube starts with fewer than four.</summary>
    public int Room { get; set; } = MAX_BALL;

    public bool IsEmpty => Balls.Count == 0;
    public bool IsTubeResolved => Balls.Count == MAX_BALL && Balls.TrueForAll(ball => ball.Color == Balls[0].Color);

    public bool Takes(Ball ball) => Balls.Count < Room && (IsEmpty || Balls[^1].Color == ball.Color);
}
