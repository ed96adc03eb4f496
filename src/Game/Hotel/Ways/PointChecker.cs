namespace GamePlay;

/// <summary>A waypoint. Its place in the graph's list is its vertex index; its position id is one more.</summary>
public sealed class PointChecker : Component
{
    public int pointId = -1;

    /// <summary>The waypoints from which this one is reached.</summary>
    public List<PointChecker> listPoint = [];
}
