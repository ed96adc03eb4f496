/*
 * Asks for the current round of the given event type.
 */
namespace EventTulip;

public sealed class APIGetCurrent(string event_type)
    : APIEventRequest<APIEventResult<EventModel>>("event_tulip_get_current_with_type", User, ("event_type", event_type));
