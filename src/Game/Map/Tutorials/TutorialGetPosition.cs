using Lobbyhop.Host.Layouts;

/// <summary>Marks what map tutorials point at, by the name that their table uses.</summary>
public sealed class TutorialGetPosition : Component
{
    [Names("tutorial target")]
    public string objectName = "";

    /// <summary>Where it is seen, in the interface's world.</summary>
    public Vector2 GetWorldPos()
    {
        // Shown a moment ago, it may still stand where it was before.
        Stage.Layout.Now(Node);
        return Stage.DrawList.SeenAt(Node);
    }
}
