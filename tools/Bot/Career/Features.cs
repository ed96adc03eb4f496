/*
 * Tells by name what is open to the player, from three sources that Open joins: unlock rules in
 * the tables, the boosters' own unlock check, and components found on the stage. The result is
 * filled at once, so it is a snapshot that later changes in the game do not touch. A name that
 * comes from the stage is missing again when its component is gone.
 */
namespace Lobbyhop.Bot;

/// <summary>Everything that opens on the map in the course of a career.</summary>
static class Features
{
    /// <summary>
    /// Read at each use and not kept, so the tables have to be there only when Open is called.
    /// </summary>
    static TableManager Tables => TableManager.Instance;
    static TableGlobal Rules => Tables.tableGlobal;
    /// <summary>
    /// Compares the numbers behind the enum: values above DoubleIncome are left out.
    /// </summary>
    static IEnumerable<BoostType> Boosters => Enum.GetValues<BoostType>().Where(static b => b <= BoostType.DoubleIncome);

    /// <summary>The names of those that the player has now. Offers and events count once the map has shown them.</summary>
    public static IEnumerable<string> Open(Stage stage) =>
    [
        .. ByLevel.Where(static f => GameUtils.IsFeatureUnlocked(f.Rule)).Select(static f => f.Name),
        .. Boosters.Where(BoostManager.IsUnLock).Select(static booster => $"{booster}"),
        .. ByButton.Where(f => stage.FindAll<Component>().Any(f.Button.IsInstanceOfType)).Select(static f => f.Name),
    ];

    /// <summary>
    /// Built anew on each call, because the rules come from the tables.
    /// </summary>
    static (string Name, UnlockData? Rule)[] ByLevel =>
    [
        ("backpack", Rules.backPackUnlock), ("upgrades", Rules.upgradeUnlock), ("daily bonus", Rules.unlockDailyBonus),
        ("wheel", Tables.tableSpin.unlockData), ("daily quests", Tables.tableDailyQuest.unlock), ("decoration", Rules.unlockDecorate),
        ("ad ladder", Rules.watchAdsUnlock), ("outfits", Rules.fashionUnlock), ("hotel list", Rules.naviUnlock),
        ("chat", Rules.chatUnlock), ("mini-game promotion", Rules.miniGamePromoteUnlock), ("free coins", Rules.unlockFreeCoinTopBar),
        ("rating", Rules.unlockRate), ("social login", Rules.loginSocialUnlock), ("ad bubble", Rules.unlockBubbleAdsMap),
        ("mini-games", Rules.miniGameUnlock),
    ];

    /// <summary>
    /// Open matches with IsInstanceOfType, so a subclass counts too. Several events call their
    /// class EventController, and the namespace tells them apart.
    /// </summary>
    static readonly (string Name, Type Button)[] ByButton =
    [
        ("chapters", typeof(ChapterButton)), ("beginner pack", typeof(BeginnerPackButton)), ("piggy bank", typeof(PiggyBankButton)),
        ("starter pack", typeof(StarterPackButton)), ("outfit offer", typeof(Fashion.BuyFashionButton)),
        ("VIP pack", typeof(VipPackButton)), ("Easter offer", typeof(EasterButton)), ("server popups", typeof(EventPopupController)),
        ("tournament", typeof(EventHT.EventController)), ("endless", typeof(EventEndless.EventController)),
        ("candy board", typeof(EventHalloween.EventController)), ("world tour", typeof(EventWT.EventController)),
        ("tulip", typeof(EventTulip.EventController)),
    ];
}
