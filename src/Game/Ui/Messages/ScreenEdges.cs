/// <summary>Bubbles and tips of things near an edge stay readable.</summary>
public static class ScreenEdges
{
    const float Margin = 12;

    /// <summary>Moves a node of the interface, as large as its text has made it, back into the view.</summary>
    public static void KeepInView(this Node node)
    {
        Stage.Current.Layout.Now(node);
        var (box, room) = (node.Box, View.Size / 2 - new Vector2(Margin * View.CanvasScale));
        Vector2 low = node.ToWorld(new(box.X, box.Y)), high = node.ToWorld(new(box.Right, box.Top));
        node.WorldPosition += Vector2.Max(Vector2.Zero, -room - low) - Vector2.Max(Vector2.Zero, high - room);
    }
}
