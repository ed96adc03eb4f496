using Lobbyhop.Host.Interface;

public static class ScrollRectExtensions
{
    /// <summary>The content's position that puts its child at the middle height of the view. It may lie beyond the list's ends.</summary>
    public static Vector2 SnapTo(this ScrollView scrollRect, Node target)
    {
        Stage.Current.Layout.Now(scrollRect.Content);
        return new(scrollRect.Content.Position.X, -target.Position.Y);
    }
}
