using Lobbyhop.Host.Drawing;

/// <summary>The logo jumps in, and from then on its gold glints every few seconds.</summary>
public sealed class LogoEntrance : Component
{
    const float GlintEvery = 4;

    public Node Gold { get; set; } = null!;

    protected override void OnEnable()
    {
        Node.Scale = new(.5f);
        Node.Sequence().Append(Node.ScaleTo(1.08f, .3f)).Append(Node.ScaleTo(1, .15f));
        Node.Sequence().Wait(1).Call(() => Effects.Show("glint", Gold)).Wait(GlintEvery - 1).Repeated();
    }
}
