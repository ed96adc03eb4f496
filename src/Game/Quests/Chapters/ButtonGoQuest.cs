/*
 * Turns a quest's go_action and its action data into an Action, which the quest's row invokes when
 * its button is tapped. GetActionByType picks the target, and small helpers wrap it with an unlock
 * check, an event choice or the closing of the chapter popup. The unlock rule is tested while the
 * action is built, but hotels, events and the daily bonus are tested when it runs, so an action
 * should be used soon after it was made.
 */
using Decorate;
using static GoActionChapter;

/// <summary>Leads from a chapter quest to where it advances, or says why that is not possible yet.</summary>
public static class ButtonGoQuest
{
    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    /// <summary>Null for a quest without a place.</summary>
    public static Action? GetActionByType(GoActionChapter type, List<GoButtonActionData> actionData) => type switch
    {
        play_popup => () => Play(actionData.GetHotelId()),
        upgrade_popup => Needs(Rules.upgradeUnlock,
            () => Upgrade(actionData.GetHotelId(), actionData.GetActionDataValueInt("item_id", 1))),
        shop_popup => static () => UIUtils.OpenShop(tab: SHOP_TAB.BOOST),
        watch_ads_popup => GoTo.WatchAds,
        chat_popup => Opens(UIConstants.UIChat),
        event_popup => OfEvent((EventTypeIngame)actionData.GetActionDataValueInt("event_type", 0)),
        backpack_popup => Opens(UIConstants.UIBackPack),
        achievement_popup => Opens(UIConstants.UIAchievement),
        dailyquest_popup => Needs(TableManager.Instance.tableDailyQuest.unlock, Opens(UIConstants.UIDailyQuest)),
        decorate_popup => Needs(Rules.unlockDecorate, Villa),
        fashion_popup => Needs(Rules.fashionUnlock, Opens(UIConstants.UIFashion)),
        minigame_popup => Needs(Rules.miniGameUnlock, InsteadOfChapter(Opens(UIConstants.UIMiniGame))),
        luckybox_popup => Opens(UIConstants.UIBubbleAds),
        minigame_shop_popup => Needs(Rules.miniGameUnlock, InsteadOfChapter(GoTo.MiniGameShop)),
        dailybonus_quest => Needs(Rules.unlockDailyBonus, DailyBonus),
        _ => null,
    };

    /// <summary>
    /// A type without a case here gives null, and the quest's button then opens nothing.
    /// </summary>
    static Action? OfEvent(EventTypeIngame type) => type switch
    {
        EventTypeIngame.world_tour => Needs(Rules.worldTourUnlock, WorldTour),
        EventTypeIngame.tulip => Needs(Rules.tulipUnlock, Tulip),
        EventTypeIngame.hotel_tournament => Needs(Rules.unlockEventHT, Tournament),
        EventTypeIngame.endless_challenge => Needs(Rules.unlockEndless, Endless),
        _ => null,
    };

    static Action Opens(string popupName) => () => GoTo.Popup(popupName);

    /// <summary>
    /// A locked feature still yields an action, the refusal, so null is left for quests that have
    /// nowhere to go.
    /// </summary>
    static Action Needs(UnlockData rule, Action go) => GameUtils.IsFeatureUnlocked(rule) ? go : () => GoTo.RefuseLocked(rule);

    /// <summary>The chapter popup closes first, so that it takes its own layout off the top bar.</summary>
    static Action InsteadOfChapter(Action open) => () =>
    {
        // Instance is null when the chapter popup is not active; then the target simply opens.
        ChapterController.Instance?.OnClickBtnClose();
        open();
    };

    static void Play(int hotelId)
    {
        // AnyHotel names no particular hotel, so it is let through ahead of the lock test.
        if (hotelId == GoTo.AnyHotel || HotelDataManager.IsUnLock(hotelId)) GoTo.Play(hotelId, ChapterController.Instance);
        else GoTo.RefuseLockedHotel(hotelId);
    }

    static void Upgrade(int hotelId, int itemId)
    {
        if (hotelId == GoTo.AnyHotel || HotelDataManager.IsUnLock(hotelId)) GoTo.Upgrade(hotelId, ChapterController.Instance, itemId);
        else GoTo.RefuseLockedHotel(hotelId);
    }

    static void Villa()
    {
        // All popups go, not just the chapter's, before the decorate scene is loaded.
        PopupManager.Instance.CloseAllPopups();
        DecorateManager.LoadSceneDecorate();
    }

    static void DailyBonus()
    {
        // On -1 the player is told to come back tomorrow and the chapter popup stays open.
        if (DailyBonusManager.GetDayRewards() == -1) GoTo.Refuse("txt_comback_tommorrow");
        else InsteadOfChapter(Opens(UIConstants.UIDailyBonus))();
    }

    static void WorldTour()
    {
        // The level is looked at only for an event that Refuses let through. With a maxLevel of
        // 50, level 50 still opens the popup and level 51 gets the finish text.
        if (EventWT.EventManagers.eventData.Refuses()) return;
        if (EventWT.EventManagers.GetCurrentLevel() > TableManager.Instance.tableWorldTour.maxLevel) GoTo.Refuse("event_finish_text");
        else GoTo.Popup(UIConstants.UIWorldTour);
    }

    static void Tulip()
    {
        if (EventTulip.APIManager.eventData.Refuses()) return;
        if (!EventTulip.APIManager.HotelDownloaded()) GoTo.Refuse("event_not_downloaded_text");
        else GoTo.Popup(UIConstants.UIEventTulip);
    }

    /// <summary>As its map button does: a player who has not joined yet has no leaderboard.</summary>
    static void Tournament()
    {
        if (!EventHT.APIManager.eventData.Refuses()) EventHT.EventController.OnClickBtnEvent();
    }

    /// <summary>The results stay to be seen for a while after the end.</summary>
    static void Endless()
    {
        // Only missing data is turned away here, without the Refuses test of the other events, so
        // an ended event whose data is still held reaches its own button handler.
        if (EventEndless.APIManager.eventData == null) RoundEnd.TellPlayer();
        else EventEndless.EventController.OnClickBtnEvent();
    }
}
