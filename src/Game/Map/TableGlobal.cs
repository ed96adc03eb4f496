/// <summary>
/// The game's tunable numbers. The file carries what differs from here; what it says of a list is appended to the list
/// here, so lists with a default are better left out of it.
/// </summary>
public sealed class TableGlobal
{
    public const string TABLE_NAME = "table_global.json";

    // From when features are open.
    public UnlockData upgradeUnlock = new(1, 1, 4);
    public UnlockData unlockEndless = new(1, 1, 20);
    public UnlockData naviUnlock = new(1, 1, 9);
    public UnlockData miniGameUnlock = new(1, 2, 6);
    public UnlockData worldTourUnlock = new(1, 1, 12);
    public UnlockData tulipUnlock = new(1, 1, 31);
    public UnlockData unlockAdsWin = new(1, 1, 2);
    public UnlockData unlockDailyBonus = new(1, 1, 5);
    public UnlockData unlockFreeCoinTopBar = new(1, 1, 11);
    public UnlockData unlockBubbleAdsMap = new(1, 1, 0);
    public UnlockData watchAdsUnlock = new(1, 1, 1);
    public UnlockData loginSocialUnlock = new(1, 1, 10);
    public UnlockData starGiftUnlock = new(1, 1, 0);
    public UnlockData fashionUnlock = new(1, 1, 13);
    public UnlockData unlockDecorate = new(1, 1, 11);
    public UnlockData chatUnlock = new(1, 1, 0);
    public UnlockData backPackUnlock = new(1, 1, 0);

    /// <summary>Until then the win popup keeps its close button.</summary>
    public UnlockData unlockGreatBtn = new(1, 1, 3);

    /// <summary>The mini-games are promoted from here until they are open.</summary>
    public UnlockData miniGamePromoteUnlock = new(1, 1, 12);
    public UnlockData halloweenUnlock = new(1, 1, 8);
    public UnlockData halloweenUnlockDropDown = new(1, 1, 9);
    public UnlockData unlockEventHT = new(1, 1, 10);
    public UnlockData unlockRate = new(1, 1, 14);

    // Hearts; times in seconds, costs in gems.
    public int heartMax = 5;
    public int heartInterval = 1800;
    public int heartUnlimitMax = 86400;
    public int heartCost = 10;
    public int heartBuyNum = 5;
    public int heartRewardVideoNum = 2;
    public int heartMaxTulip = 5;
    public int heartIntervalTulip = 2400;
    public int heartUnlimitMaxTulip = 86400;
    public int heartCostTulip = 10;
    public int heartBuyNumTulip = 5;
    public int heartRewardVideoNumTulip = 1;

    // Tickets of the mini-games.
    public int ticketMiniGameMax = 3;
    public int ticketMiniGameInterval = 3600;
    public int ticketMiniGameCost = 10;
    public int ticketMiniGameBuyNum = 3;
    public int ticketMiniGameRewardVideoNum = 1;
    public int ticketMiniGameCostStone = 100;

    /// <summary>Hotel coins for one stone.</summary>
    public int convertRatioCoinToStoneMiniGame = 100;

    // 1: tickets can be had that way.
    public int ticketBuyGemMiniGame = 1;
    public int ticketBuyAdsMiniGame = 1;
    public int ticketBuyStoneMiniGame = 1;

    // Levels won or lost before the mini-games are promoted again.
    public int winCountMiniGamePromote = 5;
    public int loseCountMiniGamePromote = 1;
    public List<GameRewardItem> rewardMiniGamePromote = [new(RewardType.Gem, 1)];

    // Upgrades.
    /// <summary>Seconds that one ad takes off a delivery.</summary>
    public int upgradeTimeDecrease = 3600;

    /// <summary>1: an ad halves the time left, and the price of a speed-up follows the countdown.</summary>
    public int enableWatchAdsDouble;

    /// <summary>At so many seconds left an ad no longer halves but ends the delivery.</summary>
    public int upgradeTimeEndWatchAdsDouble = 900;
    public int upgradeGemCostDecrease = 4;
    public int upgradeCoinCostDecrease;

    /// <summary>The upgrade screen opens by itself after every so many lost levels.</summary>
    public int countShowUpgrade = 3;

    // Hotels and map.
    public int rewardHotelCoin = 250;
    public int rewardHotelInterval = 14400;

    /// <summary>From this level of a hotel on, the next one is fetched in the background.</summary>
    public int start_download_next_hotel_level = 20;
    public float timeCheckTouchMap = 8;

    // Rewards, ads and offers.
    public int starGiftAdd = 1;
    public int gemReduceWatchAdsDeco = 2;

    /// <summary>A day; -1 for as many as the player likes.</summary>
    public int limitAdsDoubleCoin = -1;
    public int numCoinWatchAdsFree = 100;
    public int enableDoubleAchievement;
    public int enableDoubleDailyBonus = 1;
    public GameRewardItem rewardRate = new(RewardType.Gem, 5);

    /// <summary>Levels played before the first, second and third question for a rating; the last number stays.</summary>
    public List<int> countShowRate = [5, 5, 10];

    /// <summary>The file must name at least one.</summary>
    public List<GameRewardItem>? rewardLoginSocial;
    public float exchange_gem_to_fashioncard = 5;
    public int buyFashionWinLevelShow = 2;
    public int decorateCardToCoinRate = 10;

    // The backpack: kinds of rewards it lists, cards that turn into boosters, and into which.
    public List<int> listBackPackItem = [2, 3, 4, 5, 6, 16, 17, 18, 12, 13, 19, 20, 25, 31];
    public List<int> listRewardConvert = [16, 17, 18, 19, 20];
    public List<int> listRewardConvertTo = [5, 6, 2, 3, 4];
    public int numCardConvertToBoost = 10;

    // Notifications; times in seconds.
    public int dailyBonusNotifyDay = 7;

    /// <summary>The first delay and the gaps after it; the last one stays.</summary>
    public List<int> comeBackPushInteval = [21600, 21600, 43200, 86400, 86400];
    public List<string> comeBackPushMsg =
        ["Notification/comeback1", "Notification/comeback2", "Notification/comeback3", "Notification/comeback4", "Notification/comeback5"];
    public int comeBackNotifyCount = 20;

    // Counted from the end of the piggy bank's time.
    public int piggyBankPush1 = 86400;
    public int piggyBankPush2 = 36000;
    public int piggyBankPush3 = 7200;
    public string localPushTemplate = "_wide";

    // Levels.
    /// <summary>1: the cancel button stops the walk, not only what was tapped for later.</summary>
    public int enableStopMoveNew = 1;

    /// <summary>Seconds that the rocket stops the clock.</summary>
    public int pauseTimeLevelMusicShow = 10;
    public int countLoseShowHandRecommend = 2;

    // Events and profile.
    /// <summary>The foods that a tournament of drinks counts.</summary>
    public List<string> listDrink = [];

    /// <summary>
    /// By "hotel" and its id: what a won level counts there in place of the list above. The warning before a level is left
    /// always counts the list above.
    /// </summary>
    public Dictionary<string, List<string>> listDrinkSpecial = [];
    public string evtPopupABTest = "control_group";
    public int minTextName = 1;
    public int maxTextName = 15;

    /// <summary>Not 0: requests to the server are reported to analytics.</summary>
    public int enable_api_tracking;

    // Addresses are settings: full ones, or "/..." for a page of the game's own server.
    public string linkRateAndroid = "";
    public string linkRateIOS = "";
    public string linkPolicy = "";
    public string linkFanpageAndroid = "";
    public string linkFanpageIOS = "";
    public string linkFanpageAddressAndroid = "";
    public string linkFanpageAddressIOS = "";
    public string giftcodeFanpage = "QUORTENY";
}
