/*
 * Fetches the player's reward events, with User as the only argument.
 */
namespace EventEndless;

public sealed class APIGetReward()
    : APIEventRequest<APIGetRewardResult>("event_endless_get_reward_events", User);
