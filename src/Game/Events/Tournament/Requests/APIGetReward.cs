/*
 * Asks for the ended tournaments that still owe a reward.
 */
namespace EventHT;

public sealed class APIGetReward()
    : APIEventRequest<APIGetRewardResult>("event_ht_get_reward_events", User);
