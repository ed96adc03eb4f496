/*
 * Measures the straight distance between linked waypoints once, in the constructor, and answers
 * every later question from those tables, so a waypoint moved afterwards is not noticed. Find runs
 * Dijkstra's algorithm over the rounded lengths, with Nearest choosing the vertex to settle next,
 * while LengthOf gives the unrounded ones. In both tables 0 stands for "no direct way".
 */
namespace GamePlay;

/// <summary>The ways between the waypoints of one graph. Lengths are rounded for choosing a route, not for walking it.</summary>
sealed class PathGraph
{
    const float Unreached = int.MaxValue;
    const int NoParent = -1;

    readonly Vector2[] places;
    readonly float[,] lengths, rounded;

    public PathGraph(PathMoveData data)
    {
        var points = data.listPointCanMove;
        int count = points.Count;
        places = points.Select(p => p.Node.WorldPosition).ToArray();
        (lengths, rounded) = (new float[count, count], new float[count, count]);
        for (int from = 0; from < count; from++)
            for (int to = 0; to < count; to++)
            {
                // The link is read from the target's side and matched by pointId, so a way may
                // exist in one direction only. Pairs without a link keep the array's initial 0.
                if (!points[to].listPoint.Exists(p => p.pointId == points[from].pointId)) continue;
                float length = Vector2.Distance(places[from], places[to]);
                lengths[from, to] = length;
                rounded[from, to] = (float)Math.Round((double)length, 2);
            }
    }

    public Vector2 PlaceOf(int vertex) => places[vertex];
    public float LengthOf(int from, int to) => lengths[from, to];

    /// <summary>The shortest route, start first. An end that cannot be reached is a route of itself alone.</summary>
    public CacheShortestDistanceObj Find(int start, int end)
    {
        int count = places.Length;
        var distances = new float[count];
        var parents = new int[count];
        var visited = new bool[count];
        Array.Fill(distances, Unreached);
        Array.Fill(parents, NoParent);
        distances[start] = 0;

        // Ends when the vertices still unvisited are all unreached, as Nearest then returns
        // NoParent.
        while (Nearest(distances, visited) is var nearest and not NoParent)
        {
            visited[nearest] = true;
            for (int next = 0; next < count; next++)
            {
                float way = rounded[nearest, next];
                // On a tie the route found first stays, because only a strictly shorter one
                // replaces it.
                if (way <= 0 || distances[next] <= distances[nearest] + way) continue;
                (distances[next], parents[next]) = (distances[nearest] + way, nearest);
            }
        }

        var route = new List<int>();
        // Follows the parents back from the end; the start has none and stops the walk. With
        // parents 5 → 2 → 0 this collects 5, 2, 0, reversed to 0, 2, 5.
        for (int vertex = end; vertex != NoParent; vertex = parents[vertex]) route.Add(vertex);
        route.Reverse();
        return new(route, distances[end]);
    }

    static int Nearest(float[] distances, bool[] visited)
    {
        int nearest = NoParent;
        float least = Unreached;
        for (int i = 0; i < distances.Length; i++)
            if (!visited[i] && distances[i] < least) (nearest, least) = (i, distances[i]);
        return nearest;
    }
}
