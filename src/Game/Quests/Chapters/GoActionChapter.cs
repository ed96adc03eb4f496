/// <summary>Where the "Go" button of a chapter quest leads. Tables hold the names or the numbers.</summary>
public enum GoActionChapter
{
    play_popup = 1, upgrade_popup, shop_popup, watch_ads_popup, chat_popup, event_popup, backpack_popup, achievement_popup,
    dailyquest_popup, decorate_popup, fashion_popup, minigame_popup, notice_popup, luckybox_popup, minigame_shop_popup,
    dailybonus_quest,
}
