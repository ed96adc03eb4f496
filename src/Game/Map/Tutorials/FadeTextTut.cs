/// <summary>Its text breathes as long as it is shown.</summary>
public sealed class FadeTextTut : Component
{
    const float Seconds = 1, Faintest = .45f;
    Tween? pulse;

    protected override void OnEnable()
    {
        Node.Opacity = 1;
        pulse = Node.FadeTo(Faintest, Seconds).Repeated(backAndForth: true);
    }

    protected override void OnDisable() => pulse?.Kill();
}
