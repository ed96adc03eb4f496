namespace EventHT;

/// <summary>The player's whole group.</summary>
public sealed class APIGetLeaderBoard(int event_id)
    : APIEventRequest<APIListResult<ItemLeaderData>>("event_ht_get_leaderboard", ("event_id", event_id), User);
