/// <summary>A gift box that flies to somewhere.</summary>
public sealed class UIBoxAuto : Component
{
    public Node root = null!;

    public void Fly(Vector2 startScale, Vector2 startPos, Vector2 endPos, float timeMove, Action? onFinish)
    {
        // Over the popup that it starts from.
        Node.Order = PopupManager.GetSortingLayer(1);
        root.WorldPosition = startPos;
        root.Scale = startScale;
        root.ScaleTo(1, timeMove);
        root.MoveWorldTo(endPos, timeMove).Then(() =>
        {
            Node.Destroy();
            onFinish?.Invoke();
        });
    }
}
