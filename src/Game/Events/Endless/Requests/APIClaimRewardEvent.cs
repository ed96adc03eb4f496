/*
 * Claims the player's rank prizes for the round with that event_id.
 */
namespace EventEndless;

public sealed class APIClaimRewardEvent(int event_id)
    : APIEventRequest<APIResultBase>("event_endless_claim_reward_event", ("event_id", event_id), User);
