/*
 * Drives the chapter quests, daily quests and achievements through their panels and checks the
 * gems each claim pays. The first three steps share one save, in which finishing the first chapter
 * opens the second. AnnounceAchievements begins a new save, whose progress ClaimDailyQuests and
 * ClaimAchievements then collect, so these must stay in order. FollowEveryGo starts once more and
 * rewrites the action of a single quest again and again to reach each destination.
 */
using static GoActionChapter;

namespace Lobbyhop.Bot;

/// <summary>The first chapter from its tutorial to its chest, a day of daily quests, achievements, and every kind of "Go".</summary>
sealed class QuestsTour : Tour
{
    static int Gems => CurrencyManager.GetGem();

    protected override void Play()
    {
        OpenFirstChapter();
        FinishFirstChapter();
        LookAtOtherChapters();
        AnnounceAchievements();
        ClaimDailyQuests();
        ClaimAchievements();
        FollowEveryGo();
    }

    void OpenFirstChapter()
    {
        // With 4 levels won btnChapter is not there yet; the next win unlocks it and brings the
        // tutorial.
        Begin(new() { Won = 4, Coins = 0, Tutorials = ["chapter_unlock"] });
        Check(!Game.CanTap("btnChapter"));
        Game.WinLevel();
        // Other popups may come first, so they are dismissed every half second. While no tutorial
        // data is set, the ?. yields null, which also counts as not yet.
        while (TutorialMapManager.Instance.tutorialMapData?.save_key != "chapter_unlock")
        {
            Game.Dismiss();
            Game.Run(.5f);
        }
        Game.Run(1);
        Game.FollowSpotlight();
        Game.Run(2);
        Picture("tutorial");
        // Read between the two spotlights, because following the second one claims quest 101.
        int gems = Gems;
        Game.FollowSpotlight();
        Game.Run(1);
        Expect(gems + Row(101).currentConfig.reward_quest[0].number, Gems);
        Check(Row(101).btnCompleted.Active && !Row(101).btnClaim.IsActive);
        Tap("UIChapter/btnClose");
        Game.WaitFor<LevelGoalController>();
        Game.ClearMap();
    }

    /// <summary>
    /// Looks the row up anew at each call and throws if the quest has none in view; ScrollTo brings
    /// it there first.
    /// </summary>
    ChapterItem Row(int questId) => Stage.FindAll<ChapterItem>().First(row => row.currentConfig.quest_id == questId);

    /// <summary>The row of a quest of the first chapter; the list has only those in view.</summary>
    ChapterItem ScrollTo(int questId)
    {
        // MoveTo wants a position in the list, not an id. FindIndex gives -1 for a quest outside
        // the first chapter, so only ids from that chapter may be passed.
        ChapterController.Instance!.scrollView.MoveTo(ChapterManager.Chapters[0].list_quest.FindIndex(quest => quest.quest_id == questId));
        Game.Run(.4f);
        return Row(questId);
    }

    void FinishFirstChapter()
    {
        // Pays for the upgrade that the Go of quest 105 leads to.
        CurrencyManager.SetCoin(1, 450);
        Tap("btnChapter");
        Game.Tap(ScrollTo(105).btnGo);
        Game.Tap(Game.WaitFor<UpgradeController>().upgradeDetail.btnUpgrade);
        Tap("UIUpgrade/btnClose");
        Check(ScrollTo(105).btnClaim.IsActive);
        Picture("chapter");
        Game.ClearMap();

        PlayUntil(static () => ChapterManager.Chapters[0].list_quest.TrueForAll(ChapterManager.IsComplete));
        Check(Stage.Find<ChapterButton>()!.redDot!.Active);
        Tap("btnChapter");
        // The first quest is skipped, as its reward was already claimed in the tutorial.
        foreach (var quest in ChapterManager.Chapters[0].list_quest.Skip(1)) Game.Tap(ScrollTo(quest.quest_id).btnClaim);
        Game.Run(1);
        Picture("chest_waits");
        // Read after the quests are claimed, so that only the chest's reward counts in the
        // difference.
        int gems = Gems;
        Tap("chapterProgress/btnClaim");
        Picture("chest_open");
        Expect(gems + ChapterManager.Chapters[0].reward_chapter[0].number, Gems);
        Check(!Game.CanTap("btnClaim"));
    }

    /// <summary>Level after level, with a booster where there is one.</summary>
    void PlayUntil(Func<bool> done)
    {
        for (int played = 0; !done(); played++)
        {
            // Lets eight levels be played, with played from 0 to 7, and fails before a ninth, so a
            // quest that cannot be completed does not keep the loop running for ever.
            Check(played < 8, "the quests are done within a few levels");
            CurrencyManager.AddBooster(BoostType.SuperStaff, 1);
            Tap("btnPlay2");
            // Without a goal panel the level is taken to have started at once, and the booster
            // stays unused.
            if (Stage.Find<LevelGoalController>() is { } goal)
            {
                Game.Tap(goal.boosterCtrl.superStaff.btnUse);
                Game.Tap(goal.btnPlay);
            }
            Game.PlayLevel();
            Game.ClearMap();
        }
    }

    void LookAtOtherChapters()
    {
        Game.Restart(killed: false);
        Game.ClearMap();
        Tap("btnChapter");
        // Claiming the chest has opened the second chapter, so its quests now have a working Go.
        Check(Row(201).btnGo.IsActive);
        // The panel opens on the second chapter, so the two already seen are skipped and one tap
        // on btnNext leads to each of the others.
        foreach (var chapter in ChapterManager.Chapters.Skip(2))
        {
            Tap("UIChapter/btnNext");
            if (chapter.chapter_id == 3) Game.Tap(Row(301).btnGoDis);
            Picture($"chapter_{chapter.chapter_id}");
        }
        Check(!Game.CanTap("UIChapter/btnNext") && !Game.CanTap("btnGo"));
    }

    void AnnounceAchievements()
    {
        // The coin score is set just short of 2000, so that a single win is enough to bring the
        // toasts. The clock starts at 23:00, which puts the change of day close by.
        Begin(new()
        {
            Won = 20,
            Upgraded = true,
            Toasts = true,
            Gems = 100,
            Date = Clock.FirstDay.Date.AddHours(23),
            Prepare = static () => DataManager.Get().achievement.SetScore(AchievementManager.IdCoins, 1999),
        });
        Game.WinLevel();
        var bubble = Game.ClearUntil<DailyQuestInfor>();
        Game.Run(.4f);
        Picture("bubble");
        var first = Game.ClearUntil<UIAchievementUnlock>();
        // The text is kept because the first toast is gone by the time the second is compared with
        // it.
        string title = first.txtContent.Text;
        Picture("toast");
        Game.WaitUntil(() => !first.Alive);
        Check(Game.ClearUntil<UIAchievementUnlock>().txtContent.Text != title);
        Tap("btnAlert");
        Game.WaitFor<AchievementController>();
        Tap("UIAchievement/btnClose");
        Game.WaitFor<LevelGoalController>();
        Game.ClearMap();
        Game.WaitUntil(() => !bubble.IsActive);
    }

    DailyQuestItem Daily(int id) => Stage.FindAll<DailyQuestItem>().First(row => row.currentModel.id == id);

    void ClaimDailyQuests()
    {
        CurrencyManager.CostGem(20);
        // Stops once enough quests can be claimed to meet the goal of the final one.
        PlayUntil(static () => DailyQuestManager.listQuest.Count(DailyQuestManager.CanClaim) >= DailyQuestManager.questFinal.goal);
        Tap("btnDailyQuest");
        // FindAll makes a list of its own, so claiming a quest, which changes what CanClaim
        // returns, does not disturb the loop.
        foreach (var quest in DailyQuestManager.listQuest.FindAll(DailyQuestManager.CanClaim))
        {
            Game.Tap(Daily(quest.id).btnClaim);
            Game.TakeRewards();
            // The gift of the final quest is looked at only once, straight after the second quest
            // in the list is claimed.
            if (quest != DailyQuestManager.listQuest[1]) continue;
            Game.Tap(Daily(DailyQuestManager.IdQuestFinal).btnGift);
            Picture("daily");
        }
        int gems = Gems;
        Tap("itemFinal/btnClaim");
        Game.TakeRewards();
        Expect(gems + DailyQuestManager.questFinal.rewards[0].number, Gems);
        Check(!Game.CanTap("btnClaim"));

        // Comes back 3 seconds before the day's quests end and runs for 7, so the change happens
        // while the list is open and must reset its rows there.
        Game.Leave(TimeSpan.FromSeconds(DailyQuestManager.GetTimeRemain() - 3));
        Game.Run(7);
        Check(Stage.FindAll<DailyQuestItem>().All(static row => row.progress.bar.Fill == 0 && !row.btnComplete.Active));
        Picture("next_day");
        Game.Tap(Daily(DailyQuestManager.IdQuestCoin).btnGo);
        Game.WaitFor<LevelGoalController>();
        Game.ClearMap();
    }

    void ClaimAchievements()
    {
        Check(Stage.Find<AchievementButton>()!.redDot!.Active);
        Tap("btnAchievement");
        var levels = Stage.FindAll<AchievementItem>().First(static cell => cell.currentData.id == 103).currentData;
        // Finds the cell by its data at each call, so it does not matter whether the list has
        // given that data to another cell since the last claim.
        AchievementItem Cell() => Stage.FindAll<AchievementItem>().First(cell => cell.currentData == levels);
        int gems = Gems;
        Game.Tap(Cell().btnClaim);
        Tap("UIDoubleReward/btnClose");
        Game.Tap(Cell().btnClaim);
        Picture("double");
        Game.WatchVideo("btnX2");
        Game.Run(.5f);
        // Closing the first offer takes that reward once; the video doubles the second. With
        // rewards of 5 and 10 gems the balance would grow by 5 + 2 * 10 = 25.
        Expect(gems + levels.rewards[0].number + 2 * levels.rewards[1].number, Gems);
        Game.Run(1);
        Picture("achievements");
        var list = AchievementController.Instance!.scrollView;
        // Moves on three rows at a time from row 3, since the picture above already shows the top.
        for (int row = 3; row < list.Count; row += 3)
        {
            list.MoveTo(row);
            Game.Run(.4f);
            Picture("more_achievements");
        }
        Tap("btnGoDis");
        Game.WaitFor<MsgBoxController>();
        Picture("locked");
        Game.ClearMap();
    }

    void FollowEveryGo()
    {
        // Two hotels are open, so a Go with hotel_id 1 and one with 2 can be told apart by
        // currentHotel.
        Begin(new() { Hotel = 2, Won = 20 });
        Go(play_popup, UIConstants.UILevelGoal, "hotel_id", 1);
        Expect(1, GamePlayManager.currentHotel);
        Go(upgrade_popup, UIConstants.UIUpgrade, "hotel_id", 2);
        Expect(2, GamePlayManager.currentHotel);
        Go(shop_popup, UIConstants.UIShop);
        Go(watch_ads_popup, UIConstants.UIWatchAds);
        Go(chat_popup, UIConstants.UIChat);
        Go(event_popup, UIConstants.UIWorldTour, "event_type", 1);
        Go(event_popup, UIConstants.UIEventTulip, "event_type", 2);
        Go(event_popup, UIConstants.UIQuestHT, "event_type", 3);
        Go(event_popup, UIConstants.UILeaderEndless, "event_type", 4);
        Go(backpack_popup, UIConstants.UIBackPack);
        Go(achievement_popup, UIConstants.UIAchievement);
        Go(dailyquest_popup, UIConstants.UIDailyQuest);
        Go(fashion_popup, UIConstants.UIFashion);
        Go(minigame_popup, UIConstants.UIMiniGame);
        Go(minigame_shop_popup, UIConstants.UIMiniGame);
        Go(luckybox_popup, UIConstants.UIBubbleAds);
        DataManager.Get().common.SetString("dailybonus_time", "");
        Go(dailybonus_quest, UIConstants.UIDailyBonus);
        FollowDailyAndAchievementGos();
        // Calls TapGo alone, because this destination is recognised by its controller and not by a
        // popup name. It comes last, as nothing returns to the map afterwards.
        TapGo(decorate_popup);
        Game.WaitFor<Decorate.UIDecorateController>();
    }

    /// <summary>
    /// Here the managers hand out the action itself, so it is called directly and no button is
    /// tapped.
    /// </summary>
    void FollowDailyAndAchievementGos()
    {
        (Action? Go, string Popup)[] routes =
        [
            (DailyQuestManager.GetActionById(DailyQuestManager.IdQuestUpgrade), UIConstants.UIUpgrade),
            (DailyQuestManager.GetActionById(DailyQuestManager.IdQuestAds), UIConstants.UIWatchAds),
            (DailyQuestManager.GetActionById(DailyQuestManager.IdQuestGem), UIConstants.UIShop),
            (AchievementManager.GetActionByType(GoButtonAction.PLAY_POPUP, []), UIConstants.UILevelGoal),
            (AchievementManager.GetActionByType(GoButtonAction.UPGRADE_POPUP, []), UIConstants.UIUpgrade),
            (AchievementManager.GetActionByType(GoButtonAction.SHOP_POPUP, []), UIConstants.UIShop),
            (AchievementManager.GetActionByType(GoButtonAction.FASHION_POPUP, []), UIConstants.UIFashion),
            (AchievementManager.GetActionByType(GoButtonAction.MINIGAME_POPUP, []), UIConstants.UIMiniGame),
        ];
        foreach (var (go, popup) in routes)
        {
            // A route without an action is null and throws here, which ends the tour.
            go!();
            Game.WaitUntil(() => PopupManager.Instance.IsActivePopup(popup), what: popup);
            Game.ClearMap();
        }
    }

    /// <summary>Gives an open quest that action and taps its button.</summary>
    void TapGo(GoActionChapter action, string key = "", int value = 0)
    {
        // Changes the loaded table itself, which the row's button reads, so it must happen before
        // the panel opens. Both fields are replaced at each call, and nothing of the previous
        // route is left; without a key the data still holds one entry, with the value "0".
        var quest = TableManager.Instance.tableChapter.GetQuestConfigById(103)!;
        quest.go_action = action;
        quest.go_action_data = [new() { key = key, value = $"{value}" }];
        Tap("btnChapter");
        Game.Tap(Row(quest.quest_id).btnGo);
    }

    void Go(GoActionChapter action, string popup, string key = "", int value = 0)
    {
        TapGo(action, key, value);
        Game.WaitUntil(() => PopupManager.Instance.IsActivePopup(popup), what: popup);
        Game.Run(.5f);
        Picture($"go_{action}");
        Game.ClearMap();
    }
}
