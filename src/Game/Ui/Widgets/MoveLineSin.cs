/// <summary>Crosses the screen once whenever it is shown, up and down around the middle.</summary>
public sealed class MoveLineSin : Component
{
    const float Seconds = 1.8f;

    Vector2? startPos;
    Tween? drift;

    /// <summary>Radians a second, and world units to either side.</summary>
    public float speedUpDown = 5, distanceUpDown = 3;

    /// <summary>How far it goes.</summary>
    public int moveX = 2700;

    protected override void OnEnable()
    {
        startPos ??= Node.Position;
        StartMove();
    }

    public void StartMove()
    {
        drift?.Kill();
        Node.Position = startPos!.Value;
        drift = Node.Count(startPos.Value.X, startPos.Value.X + moveX, Seconds, Node.SetLocalX);
    }

    protected override void OnFrame(float seconds)
    {
        if (drift is { Alive: true })
            Node.SetY(distanceUpDown * MathF.Sin(speedUpDown * (float)Stage.Clock.GameSeconds));
    }
}
