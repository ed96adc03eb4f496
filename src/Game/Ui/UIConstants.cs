/// <summary>The names of all popups, which the server may use too. Each is the path of its layout, see <see cref="LayoutOf"/>.</summary>
public static class UIConstants
{
    /// <summary>
    /// Private, so that the reflection behind All, which reads public fields alone, does not take
    /// the bare folder for a popup. LayoutOf cuts off exactly this many characters, so the names
    /// below and the paths of the layouts depend on it together.
    /// </summary>
    const string Root = "Prefabs/UI/";

    /// <summary>
    /// Root plus a literal is still a compile-time constant, so the name passes the IsLiteral
    /// filter of All. A new public const in this class joins that list by itself and must be a
    /// string, since the cast there would otherwise throw while the class is initialised.
    /// </summary>
    public const string UIGameWin = Root + "GamePlay/UIGameWin";
    public const string UIGameLose = Root + "GamePlay/UIGameLose";
    public const string UIGamePause = Root + "GamePlay/UIGamePause";
    public const string UIGoal = Root + "GamePlay/UIGoal";
    public const string UILoseHeart = Root + "GamePlay/UILoseHeart";
    public const string UISecondChance = Root + "GamePlay/UISecondChance";

    public const string UILevelGoal = Root + "Map/UILevelGoal";
    public const string UIBuyBoost = Root + "Map/UIBuyBoost";
    public const string UIShop = Root + "Map/UIShop";
    /// <summary>
    /// Needs the number of gems that are lacking, which OpenSmallIAP passes to Init.
    /// </summary>
    public const string UISmallIAP = Root + "Map/UISmallIAP";
    /// <summary>
    /// Opened with a MessageBoxData as args, which carries the title, the texts and what each
    /// choice does.
    /// </summary>
    public const string UIMsgBox = Root + "Map/UIMsgBox";
    public const string UIBuyHeart = Root + "Map/UIBuyHeart";
    public const string UISetting = Root + "Map/UISetting";
    public const string UILanguage = Root + "Map/UILanguage";
    public const string UIChooseData = Root + "Map/UIChooseData";
    public const string UIChooseDataAuto = Root + "Map/UIChooseDataAuto";
    public const string UIRewardHotel = Root + "Map/UIRewardHotel";
    public const string UICompletedHotel = Root + "Map/UICompletedHotel";
    public const string UIComingSoon = Root + "Map/UIComingSoon";
    public const string UIEmail = Root + "Map/UIEmail";
    /// <summary>
    /// UIUtils opens and closes this with an optional suffix: one opened with the suffix "shop" has
    /// to be closed with "shop" too, because ClosePopups gets name and suffix joined into one key.
    /// </summary>
    public const string UILoadIndicator = Root + "Map/UILoadIndicator";
    public const string UIMap = Root + "Map/UIMap";
    public const string UINavi = Root + "Map/UINavi";
    public const string UIReward = Root + "Map/UIReward";
    public const string UIAchievement = Root + "Map/UIAchievement";
    public const string UIDoubleReward = Root + "Map/UIDoubleReward";
    public const string UIStarterPack = Root + "Map/UIStarterPack";
    public const string UIEasterDay = Root + "Map/UIEasterDay";
    public const string UIRewardRate = Root + "Map/UIRewardRate";
    public const string UIRate = Root + "Map/UIRate";
    public const string UISpinWheel = Root + "Map/UISpinWheel";
    public const string UIWatchAds = Root + "Map/UIWatchAds";
    public const string UIUserProfile = Root + "Map/UIUserProfile";
    public const string UIDailyQuest = Root + "Map/UIDailyQuest";
    public const string UIUpdateVersion = Root + "Map/UIUpdateVersion";
    public const string UIRewardUpdate = Root + "Map/UIRewardUpdate";
    public const string UITrackingRequest = Root + "Map/UITrackingRequest";
    public const string UITrackingRequestConfig = Root + "Map/UITrackingRequestConfig";
    public const string UIPiggyBank = Root + "Map/UIPiggyBank";
    public const string UIBeginnerPack = Root + "Map/UIBeginnerPack";
    public const string UIVipPack = Root + "Map/UIVipPack";
    public const string UIVipPackInfor = Root + "Map/UIVipPackInfor";
    public const string UIRecommendLogin = Root + "Map/UIRecommendLogin";
    /// <summary>
    /// FailedToPurchase opens it by name alone, so the popup has to manage without args.
    /// </summary>
    public const string UIPurchaseCancel = Root + "Map/UIPurchaseCancel";
    public const string UIChat = Root + "Map/UIChat";
    public const string UIFanpage = Root + "Map/UIFanpage";
    public const string UIBackPack = Root + "Map/UIBackPack";
    public const string UIAchievementUnlock = Root + "Map/UIAchievementUnlock";
    public const string UIBubbleAds = Root + "Map/UIBubbleAds";
    public const string UIFreeCoin = Root + "Map/UIFreeCoin";
    public const string UIChapter = Root + "Map/UIChapter";
    public const string UIHappiness = Root + "Map/UIHappiness";

    /// <summary>
    /// Needs UpgradeArgs with the hotel, its config and the exchange rate. OpenUpgrade builds them,
    /// and does not open the popup when no upgrade would be visible.
    /// </summary>
    public const string UIUpgrade = Root + "Upgrade/UIUpgrade";
    public const string UIUpgradeConvert = Root + "Upgrade/UIUpgradeConvert";
    public const string UIUpgradeClaim = Root + "Upgrade/UIUpgradeClaim";

    public const string UIQuestHT = Root + "EventHT/UIQuestHT";
    public const string UILeaderHT = Root + "EventHT/UILeaderHT";

    public const string UIFashion = Root + "Fashion/UIFashion";
    public const string UIBuyFashion = Root + "Fashion/UIBuyFashion";
    public const string UIFashionCardConvert = Root + "Fashion/UIFashionCardConvert";

    public const string UITaskDecorate = Root + "Decorate/UITaskDecorate";
    public const string UIRequireCard = Root + "Decorate/UIRequireCard";
    public const string UIDecorateInfor = Root + "Decorate/UIDecorateInfor";
    public const string UIDecorateConvert = Root + "Decorate/UIDecorateConvert";

    public const string UIWorldTour = Root + "WorldTour/UIWorldTour";
    public const string UIWorldTourWin = Root + "WorldTour/UIWorldTourWin";
    public const string UIWorldTourLose = Root + "WorldTour/UIWorldTourLose";
    /// <summary>
    /// UIBuyHeart, this name and UIBuyHeartTulip differ in folder and ending, so each leads to its
    /// own layout and has its own key among the open popups.
    /// </summary>
    public const string UIBuyHeartWT = Root + "WorldTour/UIBuyHeartWT";
    public const string UIWorldTourIntro = Root + "WorldTour/UIWorldTourIntro";

    public const string UIFinishEndless = Root + "Endless/UIFinishEndless";
    public const string UILevelGoalEndless = Root + "Endless/UILevelGoalEndless";
    public const string UIEndlessIntro = Root + "Endless/UIEndlessIntro";
    public const string UILeaderEndless = Root + "Endless/UILeaderEndless";

    public const string UIEventTulip = Root + "EventTulip/UIEventTulip";
    public const string UIBuyHeartTulip = Root + "EventTulip/UIBuyHeartTulip";
    /// <summary>
    /// Not derived from UILevelGoal or UILevelGoalEndless, so moving one of the three layouts means
    /// changing that one constant.
    /// </summary>
    public const string UILevelGoalTulip = Root + "EventTulip/UILevelGoalTulip";
    public const string UIGameLoseTulip = Root + "EventTulip/UIGameLoseTulip";
    public const string UIGameWinTulip = Root + "EventTulip/UIGameWinTulip";
    public const string UITulipPack = Root + "EventTulip/UITulipPack";
    public const string UIConfirmTulip = Root + "EventTulip/UIConfirmTulip";

    public const string UIMiniGame = Root + "MiniGame/UIMiniGame";
    public const string UIConvertRuby = Root + "MiniGame/UIConvertRuby";
    public const string UIBuyTicketMiniGame = Root + "MiniGame/UIBuyTicketMiniGame";
    public const string UIConvertStoneMiniGame = Root + "MiniGame/UIConvertStoneMiniGame";
    public const string UIMiniGamePromote = Root + "MiniGame/UIMiniGamePromote";

    public const string UIHalloween = Root + "EventHalloween/UIHalloween";

    /// <summary>
    /// One folder deeper than its neighbours; LayoutOf removes only Root, which leaves
    /// Map/DailyBonus/UIDailyBonus.
    /// </summary>
    public const string UIDailyBonus = Root + "Map/DailyBonus/UIDailyBonus";
    /// <summary>
    /// Written out in lower case, not built from Root. LayoutOf ignores case when it looks for Root
    /// and still cuts this to map/UITopBar, but the folder keeps its small letters.
    /// TopBarManager.Init asks Stage.Layouts for it directly, without OpenPopup.
    /// </summary>
    public const string UITopBar = "prefabs/ui/map/UITopBar";
    /// <summary>
    /// Becomes loading/UILoading. All lists it like the names built from Root, although a
    /// case-sensitive test for "Prefabs/UI/" would fail on its first letter.
    /// </summary>
    public const string UILoading = "prefabs/ui/loading/UILoading";
    public const string UILoadingNew = "prefabs/ui/loading/UILoadingNew";

    // Reserved names: the game has no such popups.
    public const string UILuckyBoxAds = Root + "Map/UILuckyBoxAds";
    /// <summary>
    /// Except compares strings exactly, case included, so All names the constant itself and not a
    /// retyped path. A further reserved name has to be added to that list as well.
    /// </summary>
    public const string UIFreeReward = "prefabs/ui/map/UIFreeReward";
    public const string UIDailyTask = "prefabs/ui/map/UIDailyTask";
    public const string UILoadingScene = "prefabs/ui/map/UILoadingScene";

    /// <summary>All but the reserved ones, for tests and for names that come from outside.</summary>
    public static IReadOnlyList<string> All { get; } =
        typeof(UIConstants).GetFields().Where(static f => f.IsLiteral).Select(static f => (string)f.GetRawConstantValue()!)
            .Except([UILuckyBoxAds, UIFreeReward, UIDailyTask, UILoadingScene]).ToArray();

    /// <summary>"Prefabs/UI/Map/UIShop" is content/layouts/Map/UIShop.xml.</summary>
    public static string LayoutOf(string popupName) =>
        popupName.StartsWith(Root, StringComparison.OrdinalIgnoreCase) ? popupName[Root.Length..] : popupName;
}
