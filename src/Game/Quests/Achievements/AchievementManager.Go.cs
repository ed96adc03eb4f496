/*
 * Answers whether an achievement can be pursued now, where its button leads and what a locked one
 * replies. LockedFeature and LockedHotel hold the tests: CheckAchiItemUnlock wants null from both,
 * and GetActionGoDisByType turns the first lock it finds into a refusal. Destinations and refusals
 * are returned as actions, so nothing opens until the caller invokes them.
 */
using static GoButtonAction;

// Where the "Go" button of an achievement leads, and what its disabled twin says.
public static partial class AchievementManager
{
    /// <summary>
    /// An action type outside the enum counts as locked, even though neither test names a lock for
    /// it.
    /// </summary>
    public static bool CheckAchiItemUnlock(AchievementData row) =>
        Enum.IsDefined(row.go_action_type) && LockedFeature(row) == null && LockedHotel(row) == null;

    public static Action? GetActionByType(GoButtonAction type, List<GoButtonActionData> actionData) => type switch
    {
        PLAY_POPUP => () => GoTo.Play(actionData.GetHotelId(), AchievementController.Instance),
        UPGRADE_POPUP => () =>
            GoTo.Upgrade(actionData.GetActionDataValueInt("hotel_id", NewestToUpgrade()), AchievementController.Instance),
        WATCH_ADS_POPUP => GoTo.WatchAds,
        SHOP_POPUP => static () => UIUtils.OpenShop(tab: SHOP_TAB.GEM),
        FASHION_POPUP => static () => GoTo.Popup(UIConstants.UIFashion),
        MINIGAME_POPUP => static () => GoTo.Popup(UIConstants.UIMiniGame),
        MINIGAME_SHOP_POPUP => GoTo.MiniGameShop,
        _ => null,
    };

    /// <summary>The action tells the player what has to open first; null if nothing is locked.</summary>
    public static Action? GetActionGoDisByType(AchievementData row)
    {
        // The feature comes before the hotel, so if both are locked the player hears about the
        // feature.
        if (LockedFeature(row) is { } rule) return () => GoTo.RefuseLocked(rule);
        return LockedHotel(row) is { } hotel ? () => GoTo.RefuseLockedHotel(hotel) : null;
    }

    static UnlockData? LockedFeature(AchievementData row)
    {
        var rules = TableManager.Instance.tableGlobal;
        var rule = row.go_action_type switch
        {
            UPGRADE_POPUP => rules.upgradeUnlock,
            FASHION_POPUP => rules.fashionUnlock,
            MINIGAME_POPUP or MINIGAME_SHOP_POPUP => rules.miniGameUnlock,
            _ => null,
        };
        // Types without a rule end up as null whatever the check answers, which means not locked.
        return GameUtils.IsFeatureUnlocked(rule) ? null : rule;
    }

    static int? LockedHotel(AchievementData row)
    {
        int hotel = row.go_action_data.GetHotelId();
        // The "or" belongs to the pattern, so the hotel conditions apply to both popups. An
        // achievement tied to no particular hotel is not held back here.
        return row.go_action_type is PLAY_POPUP or UPGRADE_POPUP && hotel != GoTo.AnyHotel && !HotelDataManager.IsUnLock(hotel)
            ? hotel : null;
    }

    /// <summary>
    /// Searches hotels 1 up to the newest and takes the last one with upgrades left. If the newest
    /// is 4 and only hotel 4 is fully upgraded, the result is 3; if all are, it is AnyHotel.
    /// </summary>
    static int NewestToUpgrade() => Enumerable.Range(1, GameUtils.GetNewestHotelId())
        .LastOrDefault(hotel => !UpgradeUtils.IsFullUpgrade(hotel, checkDeliveryTime: true), GoTo.AnyHotel);
}
