/*
 * Claims an ended tournament's prize; APIManager sends it through Rounds.Claim.
 */
namespace EventHT;

public sealed class APIClaimRewardEvent(int event_id)
    : APIEventRequest<APIResultBase>("event_ht_claim_reward_event", ("event_id", event_id), User);
