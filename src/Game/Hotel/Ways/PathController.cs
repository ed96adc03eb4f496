namespace GamePlay;

/// <summary>Where people can walk in this hotel. Starts are vertex indices, destinations position ids: one more.</summary>
public sealed class PathController : SingletonOnce<PathController>
{
    readonly Dictionary<string, PathGraph> graphs = [];

    public List<PathMoveData> pathMoveDatas = [];
    public List<LayerData> layerDatas = [];

    /// <summary>Measures all ways, once.</summary>
    public void CreatMatrixDistance()
    {
        if (graphs.Count > 0) return;
        foreach (var data in pathMoveDatas) graphs[data.pathName] = new PathGraph(data);
    }

    public bool DoneCreatMatrix() => graphs.Count > 0;

    internal CacheShortestDistanceObj? CalculatorPath(int startVertex, int endId, string pathName) =>
        Find(pathName)?.Find(startVertex, endId - 1);

    public float GetDistanceData(int startIndex, int endIndex, string pathName) =>
        Find(pathName)?.LengthOf(startIndex, endIndex) ?? 0;

    public Vector2 GetPositionByIndex(string pathName, int index)
    {
        if (Find(pathName) is { } graph) return graph.PlaceOf(index);
        Log.Error("Check that all waypoints have been added to the path manager.");
        return default;
    }

    /// <summary>The rule for walking from one vertex to another.</summary>
    public LayerData? GetLayerData(int startId, int endId) =>
        layerDatas.Find(l => l.startIndex == startId && l.endIndex == endId);

    /// <summary>The rule for somebody who has always stood at a vertex.</summary>
    public LayerData? GetLayerDataAt(int vertex) => layerDatas.Find(l => l.endIndex == vertex);

    PathGraph? Find(string pathName)
    {
        if (graphs.TryGetValue(pathName, out var graph)) return graph;
        Log.Error("no path data " + pathName);
        return null;
    }
}
