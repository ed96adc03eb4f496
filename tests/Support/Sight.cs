namespace Lobbyhop.Tests;

static class Sight
{
    /// <summary>Where the middle of a thing of the interface is seen.</summary>
    public static Vector2 PlaceOf(this Stage stage, Node node) => stage.DrawList.Interface.ToView(node.ToWorld(node.Box.Center));
}
