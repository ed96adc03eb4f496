/// <summary>Fades a hint in and out as long as it is shown.</summary>
public sealed class FadeTextTut : Component
{
    const float Seconds = 1.5f;
    Tween? pulse;

    protected override void OnEnable()
    {
        Node.Opacity = 1;
        pulse = Node.FadeTo(0, Seconds).Repeated(backAndForth: true);
    }

    protected override void OnDisable() => pulse?.Kill();
}
