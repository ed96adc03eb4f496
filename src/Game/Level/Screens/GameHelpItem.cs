namespace GamePlay;

/// <summary>A help card, which pops up after its turn.</summary>
public sealed class GameHelpItem : Component
{
    const float Step = .15f;

    public Node root = null!;

    /// <summary>What can be ordered or carried in some hotels only; empty: the card is for all of them.</summary>
    public string about = "";

    public bool IsNeeded => about == "" || GamePlayConfig.Instance?.GetFoodInforByNameCode(about) != null;

    Tween? t;

    public void Hide()
    {
        t?.Kill();
        // The card keeps its place among the others.
        root.Active = false;
        root.Scale = Vector2.One;
    }

    public void ShowAnim(float timeDelay) => t = Node.After(timeDelay, () =>
    {
        root.Active = true;
        root.Scale = new(.5f);
        Node.Sequence().Append(root.ScaleTo(1.03f, Step)).Append(root.ScaleTo(.98f, Step)).Append(root.ScaleTo(1, Step));
    });
}
