/// <summary>Turns for ever, like the rays behind a reward.</summary>
public sealed class Turning : Component
{
    /// <summary>Degrees a second, clockwise.</summary>
    public float speed = 15;

    protected override void OnFrame(float seconds) => Node.Rotation = (Node.Rotation - speed * seconds) % 360;
}
