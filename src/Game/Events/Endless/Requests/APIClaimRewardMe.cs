namespace EventEndless;

/// <summary>Claims a personal goal; they count from 1.</summary>
public sealed class APIClaimRewardMe(int event_id, int level)
    : APIEventRequest<APIResultBase>("event_endless_claim_reward_me", ("event_id", event_id), User, ("level_me", level));
