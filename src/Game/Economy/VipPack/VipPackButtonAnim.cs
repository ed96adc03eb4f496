/// <summary>Wobbles the icon for as long as it is shown.</summary>
public sealed class VipPackButtonAnim : Component
{
    const float Step = .3f;

    Tween? wobble;

    public Node imgIcon = null!;

    protected override void OnEnable() => wobble = Node.Sequence()
        .Append(imgIcon.ScaleTo(1.05f, Step)).Append(imgIcon.ScaleTo(new Vector2(.9f, .95f), Step))
        .Append(imgIcon.TurnTo(5, Step)).Append(imgIcon.TurnTo(0, Step)).Append(imgIcon.ScaleTo(1, Step)).Repeated();

    protected override void OnDisable() => wobble?.Kill();
}
