/// <summary>A cell of the shop, which pops in and out after its own delay.</summary>
public abstract class BundleBase : Component
{
    const float Small = .6f, Step = .2f;

    Tween? motion;

    /// <summary>What is scaled; the cell itself keeps its place in the list.</summary>
    public Node root = null!;
    public float timeDelayShow;

    public void PlayShowAnim()
    {
        root.Active = false;
        root.Scale = new(Small);
        motion?.Kill();
        motion = Node.Sequence().Wait(timeDelayShow).Call(() => root.Active = true)
            .Append(root.ScaleTo(1.05f, Step)).Append(root.ScaleTo(.98f, Step)).Append(root.ScaleTo(1, Step));
    }

    public void PlayHideAnim()
    {
        motion?.Kill();
        motion = Node.Sequence().Wait(timeDelayShow).Append(root.ScaleTo(1.1f, Step)).Append(root.ScaleTo(Small, Step))
            .Call(() => root.Active = false);
    }
}
