/*
 * Fetches one endless round by its id, without sending User.
 */
namespace EventEndless;

public sealed class APIGetEventInfor(int event_id)
    : APIEventRequest<APIEventResult<EventData>>("event_endless_get_event_info", ("event_id", event_id));
