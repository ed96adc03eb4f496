/// <summary>All that a designer can tune, read at the start. Features only read it.</summary>
public sealed class TableManager : SingletonPersistent<TableManager>
{
    /// <summary>
    /// Load fills these fields in two ways. Where it takes the field itself, as here, the whole
    /// object is replaced, and a reference kept from before shows the old values. Where it takes a
    /// field inside, as with tableBundleItem.configs, the outer object stays and only its contents
    /// change. The objects made here keep the fields from being null until the first Load.
    /// </summary>
    public TableBundleUI tableBundleUi = new();
    public TableBundleItem tableBundleItem = new();
    public TableIAPItem tableIAPItem = new();
    public TableIAP tableIAP = new();
    public TableAudio tableAudio = new();
    public TableBooster tableBooster = new();
    /// <summary>
    /// BundleGamePlayManager compares start_download_next_hotel_level with the level reached in the
    /// current hotel: with 10, level 9 fetches nothing and level 10 fetches the next hotel.
    /// </summary>
    public TableGlobal tableGlobal = new();
    public TableMap tableMap = new();
    public TableIAPSmall tableIAPSmall = new();
    public TableSecondChance tableSecondChance = new();
    public TableReplay tableReplay = new();
    /// <summary>
    /// One row for a hotel's package. A row with version 0 counts as no package, so that hotel is
    /// neither asked for nor taken as downloaded.
    /// </summary>
    public TableBundleGamePlay tableBundleGamePlay = new();
    public TableDailyBonus tableDailyBonus = new();
    public TableAchievement tableAchievement = new();
    public TableTutorialMap tableTutorialMap = new();
    /// <summary>
    /// The three starter packs share one type, so swapping their files in Load would compile and
    /// read without an error.
    /// </summary>
    public TableStarterPack tableStarterPack = new();
    public TableStarterPack tableStarterPackSuper = new();
    public TableStarterPack tableStarterPackMega = new();
    public TableStarterPackConfig tableStarterPackConfig = new();
    public TableEasterDay tableEasterDay = new();
    public TableLanguage tableLanguage = new();
    public TableSpinWheel tableSpin = new();
    public TableEventTracking tableEventTracking = new();
    public TableWatchAds tableWatchAds = new();
    public TableStarGift tableStarGift = new();
    public TableUserAvatar tableUserAvatar = new();
    public TableDailyQuest tableDailyQuest = new();
    public TablePiggyBank tablePiggyBank = new();
    /// <summary>
    /// With is_force at 1 the notice has no button for later and is not marked as shown, so it
    /// comes back whenever it is asked for.
    /// </summary>
    public TableUpdateVersion tableUpdate = new();
    public TableBeginnerPack tableBeginnerPack = new();
    public TableVipPack tableVipPack = new();
    public TableFashion tableFashion = new();
    public TableChat tableChat = new();
    public TableBundleDecorate tableBundleDeco = new();
    public TableWorldTour tableWorldTour = new();
    public TableEndless tableEndless = new();
    public TableBubbleAds tableBubbleAds = new();
    public TableEventTulip tableEventTulip = new();
    public TableTulipPack tableTulipPack = new();
    public TableMiniGame tableMiniGame = new();
    public TableMiniGameBooster tableMiniGameBooster = new();
    public TableShopMiniGame tableShopMiniGame = new();
    public TableChapter tableChapter = new();
    public TableHappiness tableHappiness = new();
    public TableHalloween tableHalloween = new();
    public TableAds tableAds = new();

    /// <summary>Tables have come that are newer than the game's own.</summary>
    public static bool HasNewer => DataManager.Get().download.GetInt("game_config") > DownloadDefine.DefaultVersion;

    /// <summary>
    /// Does both steps on the main thread. To read on another thread, call Init(bool) there and
    /// HandOver on the main thread afterwards.
    /// </summary>
    public void Init()
    {
        // A stored version of 10507000 or less, also the 0 of a player who never fetched any,
        // gives false; 10507001 gives true.
        Init(HasNewer);
        // Has to follow the reading, because it passes on the very objects that Load has just put
        // in place.
        HandOver();
    }

    /// <summary>Lets features act on tables that were just read. They touch saved data, so only the main thread may call this.</summary>
    public void HandOver()
    {
        // Quests.
        AchievementManager.database = tableAchievement.configs;
        // A later Load makes another quest table, which the manager is given only by another
        // HandOver.
        DailyQuestManager.SetQuest(tableDailyQuest);
        DailyQuestManager.CheckResetNewDay();

        // Events.
        StageEvents.Fetch();
    }

    /// <summary>Reads the newer ones when every one of them can be read. Any thread may do this.</summary>
    public void Init(bool newer)
    {
        // With false, downloaded files are not even looked at, so those older than the game's own
        // do not replace them.
        if (newer)
        {
            try
            {
                Load(TableBase.GetConfigRemoteText);
                return;
            }
            catch (Exception e)
            {
                // A missing file, a failed decryption and bad JSON all end here. The stored
                // version stays as it is, so the next start tries the newer tables again.
                Log.Error("msg : " + e);
            }
        }
        // After a failure some tables already hold newer data. This starts over at the first file
        // and overwrites them all, so no mix of the two sets remains. Nothing catches an error
        // here: it goes to the caller.
        Load(TableBase.GetConfigLocalText);
    }

    /// <summary>Reads every table, or throws at the first that is no good.</summary>
    public void Load(Func<string, string> from)
    {
        // The function gets the bare file name and adds the folder itself. Each table is in use as
        // soon as it is read, and nothing is rolled back when a later one throws.
        Read(from, "table_bundle_ui.json", ref tableBundleUi);
        Read(from, "table_bundle.json", ref tableBundleItem.configs);
        Read(from, "table_iap_item.json", ref tableIAPItem.configs);
        Read(from, "table_iap.json", ref tableIAP.configs);
        Read(from, "table_audio.json", ref tableAudio);
        Read(from, "table_booster.json", ref tableBooster.datas);
        Read(from, TableGlobal.TABLE_NAME, ref tableGlobal);
        Read(from, TableMap.TABLE_NAME, ref tableMap.datas);
        Read(from, "table_iap_small.json", ref tableIAPSmall.configs);
        Read(from, "table_second_chance.json", ref tableSecondChance.datas);
        Read(from, "table_replay.json", ref tableReplay.datas);
        Read(from, "table_bundle_gameplay.json", ref tableBundleGamePlay.configs);
        Read(from, "table_dailybonus.json", ref tableDailyBonus.configs);
        Read(from, "table_achievement.json", ref tableAchievement.configs);
        Read(from, "table_tutorial_map.json", ref tableTutorialMap.configs);
        Read(from, "table_starterpack_welcome.json", ref tableStarterPack);
        Read(from, "table_starterpack_super.json", ref tableStarterPackSuper);
        Read(from, "table_starterpack_mega.json", ref tableStarterPackMega);
        Read(from, "table_starterpack_config.json", ref tableStarterPackConfig);
        Read(from, "table_easter_day.json", ref tableEasterDay);
        Read(from, "table_language.json", ref tableLanguage.configs);
        Read(from, "table_spin_wheel.json", ref tableSpin);
        Read(from, "table_event_tracking.json", ref tableEventTracking.configs);
        Read(from, "table_watch_ads.json", ref tableWatchAds);
        Read(from, "table_star_gift.json", ref tableStarGift.data);
        Read(from, "table_user_avatar.json", ref tableUserAvatar.data);
        Read(from, "table_daily_quest.json", ref tableDailyQuest);
        Read(from, "table_piggy_bank.json", ref tablePiggyBank.datas);
        Read(from, "table_update_version.json", ref tableUpdate);
        Read(from, "table_beginner_pack.json", ref tableBeginnerPack);
        Read(from, "table_vip_pack.json", ref tableVipPack);
        Read(from, "table_fashion.json", ref tableFashion);
        Read(from, "table_chat.json", ref tableChat);
        Read(from, "table_bundle_decorate.json", ref tableBundleDeco.configs);
        Read(from, "table_world_tour.json", ref tableWorldTour);
        Read(from, "table_endless.json", ref tableEndless);
        Read(from, "table_bubble_ads.json", ref tableBubbleAds.rewards);
        Read(from, "table_event_tulip.json", ref tableEventTulip);
        Read(from, "table_tulip_pack.json", ref tableTulipPack.configs);
        Read(from, "table_mini_game.json", ref tableMiniGame.config);
        Read(from, "table_minigame_booster.json", ref tableMiniGameBooster.datas);
        Read(from, "table_shop_mini_game.json", ref tableShopMiniGame);
        Read(from, "table_chapter.json", ref tableChapter.configs);
        Read(from, "table_happiness.json", ref tableHappiness.configs);
        // A table added to this list must be among the downloaded files too. A newer set without
        // it is refused as a whole, and the game's own tables are used.
        Read(from, "table_halloween.json", ref tableHalloween.halloweenConfig);
    }

    /// <summary>
    /// T comes from the field, so its type decides what the JSON must look like: a List needs an
    /// array at the root. Only a null result counts as empty; "[]" passes. The field is assigned
    /// last, so it keeps its former value when reading throws.
    /// </summary>
    static void Read<T>(Func<string, string> from, string file, ref T table) =>
        table = JsonUtils.DeserializeObject<T>(from(file)) ?? throw new InvalidDataException(file + " is empty");
}
