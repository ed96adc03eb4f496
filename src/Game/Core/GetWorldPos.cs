/// <summary>Marks an object that lessons point at, by the code that their steps use.</summary>
public sealed class GetWorldPos : Component
{
    public string nameCode = "";

    /// <summary>In the interface's world, whatever the camera of its own does.</summary>
    public Vector2 SeenAt => Stage.DrawList.SeenAt(Node);

    /// <summary>The object's size in canvas units.</summary>
    public Vector2 SizeOnCanvas => Node.Size * new Vector2(Node.World.M11, Node.World.M22) / View.CanvasScale;

    /// <summary>The first active one with that code, or none.</summary>
    public static GetWorldPos? Find(string code) => Stage.Current.FindAll<GetWorldPos>().FirstOrDefault(p => p.nameCode == code);
}
