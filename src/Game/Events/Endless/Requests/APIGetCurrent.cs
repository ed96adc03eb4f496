/*
 * Fetches the current endless round for the player as an EventData.
 */
namespace EventEndless;

public sealed class APIGetCurrent()
    : APIEventRequest<APIEventResult<EventData>>("event_endless_get_current", User);
