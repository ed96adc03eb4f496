namespace GamePlay;

/// <summary>A help card, which pops up after its turn.</summary>
public sealed class GameHelpItem : Component
{
    const float Step = .15f;

    public Node root = null!;

    public void Hide() => root.Scale = Vector2.Zero;

    public void ShowAnim(float delay) =>
        Node.Sequence().Wait(delay).Append(root.ScaleTo(1.05f, Step)).Append(root.ScaleTo(.95f, Step)).Append(root.ScaleTo(1, Step));
}
