/*
 * Loads the reward ranges, without which the leaderboard does not open.
 */
namespace EventHT;

public sealed class APIGetRewardConfig(int event_id)
    : APIEventRequest<APIListResult<RewardEventInfor>>("event_ht_get_reward_config_v_fashion", ("event_id", event_id), User);
