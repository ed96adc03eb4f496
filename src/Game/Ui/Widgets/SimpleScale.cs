/// <summary>Pops in whenever it is shown.</summary>
public sealed class SimpleScale : Component
{
    Tween? mySequence;

    public float timeDelay;

    /// <summary>Unseen until it pops in, otherwise only smaller.</summary>
    public bool hideWhenStart;

    protected override void OnEnable()
    {
        mySequence?.Kill();
        Node.Scale = new(hideWhenStart ? 0 : .8f);
        mySequence = Node.Sequence().Wait(timeDelay).Append(Node.ScaleTo(1.04f, .12f)).Append(Node.ScaleTo(1, .12f));
    }
}
