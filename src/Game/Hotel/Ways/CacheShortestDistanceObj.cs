namespace GamePlay;

/// <summary>A route: its vertices, start first, and its length.</summary>
sealed record CacheShortestDistanceObj(List<int> list_move, float distance);
