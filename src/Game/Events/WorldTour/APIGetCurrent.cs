/*
 * Requests the current world tour round, which EventManagers takes from the reply.
 */
namespace EventWT;

public sealed class APIGetCurrent()
    : APIEventRequest<APIEventResult<EventModel>>("event_wt_get_current", User);
