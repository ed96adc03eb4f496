namespace GamePlay;

/// <summary>A help card, which pops up after its turn.</summary>
public sealed class GameHelpItem : Component
{
    const float Step = .15f;

    public Node root = null!;

    /// <summary>The hotels that show it; empty for all.</summary>
    public List<int> hotels = [];

    public bool IsNeeded => hotels.Count == 0 || hotels.Contains(GamePlayManager.currentHotel);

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
