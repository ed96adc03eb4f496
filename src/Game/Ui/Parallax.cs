/// <summary>Moves its node a little against the mouse, for layers of a landscape.</summary>
public sealed class Parallax : Component
{
    const float Softness = 6;
    Vector2 home;

    /// <summary>How far it goes while the mouse reaches an edge of the screen.</summary>
    public float Way { get; set; } = 8;

    protected override void OnCreate() => home = Node.At;

    protected override void OnFrame(float seconds)
    {
        var mouse = Vector2.Clamp(Stage.Pointers.At / new Vector2(View.Width / 2, View.Height / 2), -Vector2.One, Vector2.One);
        Node.At += (home - mouse * Way - Node.At) * Math.Min(1, seconds * Softness);
    }
}
