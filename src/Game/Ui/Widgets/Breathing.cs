/// <summary>Swells and shrinks a little for as long as it is shown.</summary>
public sealed class Breathing : Component
{
    public float largest = 1.06f, seconds = .9f;

    float time;

    protected override void OnFrame(float elapsed)
    {
        time = (time + elapsed) % (2 * seconds);
        Node.Scale = new(float.Lerp(1, largest, (1 - MathF.Cos(time / seconds * MathF.PI)) / 2));
    }
}
