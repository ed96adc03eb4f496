/*
 * Asks for the current tournament; its reply starts the dependent fetches.
 */
namespace EventHT;

public sealed class APIGetEventData()
    : APIEventRequest<APIEventResult<EventModel>>("event_ht_get_current", User);
