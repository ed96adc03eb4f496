/*
 * Fetches the current candy round of the given event_type.
 */
namespace EventHalloween;

public sealed class APIGetCurrent(string event_type)
    : APIEventRequest<APIEventResult<EventModel>>("event_halloween_get_current_with_type", User, ("event_type", event_type));
