/// <summary>A reward of a screen that pops in a while after it is shown.</summary>
public sealed class ItemRewardAnim : Component
{
    Tween? motion;

    public float timeDelay;
    public Node root = null!;

    protected override void OnEnable()
    {
        root.Active = false;
        motion?.Kill();
        motion = Node.Sequence().Wait(timeDelay).Call(() => root.Active = true)
            .Append(root.ScaleTo(1.05f, .2f)).Append(root.ScaleTo(.98f, .15f)).Append(root.ScaleTo(1.05f, .1f))
                .Append(root.ScaleTo(1, .1f));
    }
}
