/// <summary>Wobbles for as long as it is shown.</summary>
public sealed class VipPackButtonAnim : Component
{
    const float Step = .3f;

    Tween? wobble;

    protected override void OnEnable() => wobble = Node.Sequence()
        .Append(Node.ScaleTo(1.05f, Step)).Append(Node.ScaleTo(new Vector2(.9f, .95f), Step))
        .Append(Node.TurnTo(5, Step)).Append(Node.TurnTo(0, Step)).Append(Node.ScaleTo(1, Step)).Repeated();

    protected override void OnDisable() => wobble?.Kill();
}
