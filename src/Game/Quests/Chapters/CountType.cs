/// <summary>What a chapter quest counts. Tables hold the names or the numbers, so new kinds go at the end.</summary>
public enum CountType
{
    /// <summary>
    /// Values run on without a gap from 0 here to 12 for gp_complete_level_streak, and each later
    /// group states its first number. A kind inserted in this group would shift those after it, and
    /// gp_complete_level_streak would silently share 13 with boost_use_specific. A count_type left
    /// unset is 0, so it reads as gp_count_level_wins.
    /// </summary>
    gp_count_level_wins, gp_complete_level_in_hotel, gp_upgrade_item, gp_earn_coin, gp_earn_coin_in_hotel,
    gp_clean_room, gp_clean_room_in_hotel, gp_earn_heart, gp_earn_heart_in_hotel, gp_earn_like, gp_earn_like_in_hotel,
    gp_serve_food_in_hotel, gp_complete_level_streak,
    boost_use_specific = 13, boost_use_any, boost_buy_specific, boost_buy_any,
    watch_ad = 17, watch_ad_double, watch_ad_luckybox,
    chat_send_msg = 20, chat_send_heart, chat_ask_heart,
    event_complete_level = 23, event_play_reach_top,
    backpack_convert_boost_any = 25, backpack_convert_boost_specific,
    achievement_complete = 27, daily_quest_complete_quest, daily_bonus_claim_reward, daily_bonus_claim_reward_multidays,
    decorate_buy_item_any = 31, decorate_buy_item_specific, decorate_buy_all_items,
    fashion_own_style_male = 34, fashion_own_style_female,
    minigame_play_any = 36, minigame_play_specific, minigame_reach_score, minigame_reach_score_specific,
    minigame_buy_item_shop, minigame_use_boost, minigame_reach_best_score_multi,
    /// <summary>
    /// gem_spend is 44, so the next new kind takes 45.
    /// </summary>
    gem_earn = 43, gem_spend,
}
