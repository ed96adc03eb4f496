namespace GamePlay;

/// <summary>A help card, which pops up after its turn.</summary>
public sealed class GameHelpItem : Component
{
    const float Step = .15f;

    public Node root = null!;
    Tween? t;

    public void Hide()
    {
        t?.Kill();
        Node.Active = false;
        root.Scale = Vector2.One;
    }

    public void ShowAnim(float timeDelay) => t = Node.After(timeDelay, () =>
    {
        Node.Active = true;
        root.Scale = new(.5f);
        Node.Sequence().Append(root.ScaleTo(1.03f, Step)).Append(root.ScaleTo(.98f, Step)).Append(root.ScaleTo(1, Step));
    });
}
