/*
 * Loads an ended tournament's record by id for the result screen.
 */
namespace EventHT;

public sealed class APIGetEventInfor(int event_id)
    : APIEventRequest<APIEventResult<EventModel>>("event_ht_get_event_info", ("event_id", event_id));
