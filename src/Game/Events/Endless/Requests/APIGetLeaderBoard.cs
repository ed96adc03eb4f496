namespace EventEndless;

/// <summary>Pages count from 0; the one after the last is empty.</summary>
public sealed class APIGetLeaderBoard(int event_id, int rank_type, int page) : APIEventRequest<APIListResult<ItemLeaderData>>(
    "event_endless_get_leaderboard", ("event_id", event_id), ("rank_type", rank_type), ("page", page), User);
