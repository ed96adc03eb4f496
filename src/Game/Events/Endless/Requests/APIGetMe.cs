/*
 * Fetches the player's standing in one round as a MeData.
 */
namespace EventEndless;

public sealed class APIGetMe(int event_id)
    : APIEventRequest<APIStandingResult<MeData>>("event_endless_get_me", ("event_id", event_id), User);
