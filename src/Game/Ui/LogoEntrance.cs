/// <summary>The logo jumps in, and from then on something glints on it every few seconds.</summary>
public sealed class LogoEntrance : Component
{
    const float GlintEvery = 4, GlintSeconds = .45f;

    /// <summary>A small light, hidden until it is its turn.</summary>
    public Node Glint { get; set; } = null!;

    protected override void OnEnable()
    {
        Node.Scale = new(.5f);
        Node.Sequence().Append(Node.ScaleTo(1.08f, .3f)).Append(Node.ScaleTo(1, .15f));
        Glint.Scale = Vector2.Zero;
        Node.Sequence().Wait(1).Call(ShowGlint).Wait(GlintEvery - 1).Repeated();
    }

    void ShowGlint()
    {
        Glint.Rotation = 0;
        Glint.TurnTo(-30, GlintSeconds).Eased(Ease.Linear);
        Glint.ScaleTo(1, GlintSeconds / 2).Repeated(2, backAndForth: true);
    }
}
