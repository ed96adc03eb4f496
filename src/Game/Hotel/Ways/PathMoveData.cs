namespace GamePlay;

/// <summary>A named graph of waypoints.</summary>
public sealed class PathMoveData : Component
{
    public string pathName = "";
    public List<PointChecker> listPointCanMove = [];
}
