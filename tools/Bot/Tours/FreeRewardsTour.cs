/*
 * Tries the ways to get something for free and compares what the player owns before and after.
 * Gain does the comparing: it runs an action and describes the difference as text, which is held
 * against Describe of the rewards in the game's tables. The first three steps begin their own
 * save, because each needs its own tutorials and starting amounts. The last four share the save
 * begun in Play and run in order, and time is moved on by restarts or by leaving the game.
 */
namespace Lobbyhop.Bot;

/// <summary>The daily bonus, the ad ladder, the lucky chest, free coins, the wheel and the backpack.</summary>
sealed class FreeRewardsTour : Tour
{
    static readonly RewardType[] kinds = Enum.GetValues<RewardType>().Except([RewardType.InfiniteLives, RewardType.HEART]).ToArray();

    /// <summary>Done today in place of videos.</summary>
    static int Tasks => DataManager.Get().common.HappinessDailyCount;

    static TableManager Tables => TableManager.Instance;
    static int Owned(RewardType type) => CurrencyManager.GetGameRewardQuantity(type, -1);

    protected override void Play()
    {
        TakeDailyBonuses();
        LearnAboutCards();
        LearnWheelAndBackpack();
        Begin(new() { Hotel = 2, Won = 8, Coins = 150 });
        ClimbLadder();
        OpenLuckyChest();
        TakeFreeCoins();
        SpinInAnotherHotel();
    }

    /// <summary>What the player owns more of afterwards, like "3 Gem, 1 Genie".</summary>
    static string Gain(Action action)
    {
        // Stored in the order of kinds, so that index i fits both lists. Something spent shows up
        // as negative, and no change at all gives an empty text.
        int[] before = [.. kinds.Select(Owned)];
        action();
        return Describe(kinds.Select((kind, i) => new GameRewardItem(kind, Owned(kind) - before[i])));
    }

    /// <summary>
    /// Sorted by type, so that equal rewards give equal texts whatever their order in a table.
    /// Entries of the same type are not added up: two gem rewards stay two entries, while Gain
    /// would show one sum.
    /// </summary>
    static string Describe(IEnumerable<GameRewardItem> rewards) =>
        string.Join(", ", rewards.Where(static r => r.number != 0).OrderBy(static r => r.type).Select(static r => $"{r.number} {r.type}"));

    /// <summary>
    /// Fails unless there is exactly one button of that name.
    /// </summary>
    bool HasDot(string button) => Game.Named(button).Single().Get<MapButton>()!.redDot!.Active;

    void TakeDailyBonuses()
    {
        Begin(new() { Won = 4, DailyBonus = true }, clearMap: false);
        Claim(day: 1);
        // Two days later a day has been missed, so the loop expects the bonus to begin again at
        // day 1.
        Game.Restart(after: TimeSpan.FromDays(2));
        for (int day = 1; day <= 7; day++)
        {
            Claim(day);
            // After day 7 the game restarts on the same day, where the bonus must not come up
            // again.
            Game.Restart(after: TimeSpan.FromDays(day < 7 ? 1 : 0));
        }
        Game.WaitForMap();
        Game.Run(2);
        Check(Stage.Find<DailyBonusController>() == null);

        void Claim(int day)
        {
            Game.ClearUntil<DailyBonusController>();
            Game.Run(.5f);
            var rewards = Tables.tableDailyBonus.configs[day - 1].reward;
            if (day is 3 or 7) Picture("daily_bonus");
            // The offer to double is accepted on day 7 only, which also doubles what is expected.
            // On other days it is closed.
            Expect(Describe(day == 7 ? UIDoubleReward.Doubled(rewards) : rewards), Gain(() =>
            {
                Tap("btnClaim");
                if (day == 7) Picture("double_offer");
                if (day == 7) Game.WatchVideo("btnX2");
                else Tap("UIDoubleReward/btnClose");
                Game.TakeRewards();
            }));
        }
    }

    void FollowTutorial(string picture)
    {
        Game.WaitUntil(() => TutorialMapManager.Instance.IsRunning);
        for (int step = 0; TutorialMapManager.Instance.IsRunning; step++)
        {
            // Ends the tour with an error if the tutorial does not finish within five steps,
            // instead of tapping forever.
            Check(step < 5);
            Game.Run(1.5f);
            Picture(picture);
            Game.FollowSpotlight();
            Game.Run(.1f);
        }
    }

    /// <summary>The second star gift is the first that holds some.</summary>
    void LearnAboutCards()
    {
        Begin(new()
        {
            Won = 5,
            Tutorials = ["cb_tut"],
            Prepare = static () => (DataManager.Get().GetDataHotel(1).StarGift, DataManager.Get().GetDataHotel(1).StarClaimIndex) = (5, 1),
        });
        // The win opens the star gift, and the tutorial follows when its cards arrive.
        Game.WinLevel();
        Game.ClearUntil<UIGameReward>();
        FollowTutorial("cards");
        Check(Owned(RewardType.CardSuperStaff) > 0);
        Game.ClearMap();
    }

    void LearnWheelAndBackpack()
    {
        Begin(new() { Won = 8, Coins = 0, Tutorials = ["mtut_spin", "mtut_spin_end", "cb_cv"] }, clearMap: false);
        Game.WaitForMap();
        Check(HasDot("btnSpin") && !HasDot("btnBackPack"));
        // The prize is credited as soon as the wheel starts, so it is known here before the wheel
        // has stopped.
        string won = Gain(() => FollowTutorial("wheel_tutorial"));
        var popup = Stage.Find<SpinController>()!;
        // Closing must have no effect while the wheel turns, as the same popup is used further
        // down.
        Tap("UISpinWheel/btnClose");
        Picture("wheel_turning");
        Game.WaitUntil(() => popup.btnCollect.IsActive);
        // Finds the slice whose angle together with the wheel's is nearest to a full turn.
        // IEEERemainder brings angles into -180 to 180, so 350 becomes -10 and counts as 10 away
        // from the top.
        var onTop = popup.listRewardUI.Index()
            .MinBy(slice => Math.Abs(Math.IEEERemainder(popup.wheel.Rotation + slice.Item.Node.Rotation, 360)));
        Expect(Describe(Tables.tableSpin.spinData[onTop.Index].rewards), won);
        Game.Run(1);
        Picture("wheel_result");
        Tap("btnCollect");
        FollowTutorial("wheel_end");
        // One coin short of the 100 that a spin costs, so the spin below must neither pay nor
        // charge.
        CurrencyManager.SetCoin(1, 99);
        Game.Run(1);
        Picture("wheel");
        Expect("", Gain(() => Tap("UISpinWheel/btnSpin", "btnYes")));
        Game.ClearMap();
        Check(!HasDot("btnSpin"));

        CurrencyManager.AddBooster(BoostType.CardGenie, 25);
        Game.Restart(after: TimeSpan.FromDays(1));
        Game.WaitForMap();
        Check(HasDot("btnSpin") && HasDot("btnBackPack"));
        // Ten cards make one Genie: 20 of the 25 are converted, and the 5 left are too few, so the
        // button and the dot go off.
        Expect("2 Genie, -20 CardGenie", Gain(() => FollowTutorial("cards_tutorial")));
        Game.Run(1);
        Picture("cards_converted");
        Tap("btnCloseConvertAnim");
        Check(!Game.CanTap("btnConvert"));
        Game.ClearMap();
        Check(!HasDot("btnBackPack"));
    }

    void ClimbLadder()
    {
        Picture("map");
        Tap("btnBackPack");
        Picture("backpack");
        Game.ClearMap();
        Tap("btnWatchAds");
        var popup = Game.WaitFor<UIWatchAds>();
        // A video that is skipped earns nothing and does not move the ladder on.
        Expect("", Gain(() => Game.SkipVideo("UIWatchAds/btnWatchAds")));
        foreach (var step in Tables.tableWatchAds.data.Take(5))
        {
            if (step.id == 4) Picture("ladder");
            string gain = Gain(() => Game.WatchVideo("UIWatchAds/btnWatchAds"));
            // A chest gives just one of its listed rewards, any other step gives its whole list.
            Check(step.IsChest ? step.reward.Exists(reward => Describe([reward]) == gain) : Describe(step.reward) == gain);
            // The reward was credited with the video, so opening the chest may add nothing more.
            Expect("", Gain(() =>
            {
                if (step.IsChest) Game.TakeRewards();
                Game.WaitUntil(() => !popup.lockTouch.Active);
            }));
        }
        Check(Tasks > 0, "a task stands in when the videos run out");
        Picture("ladder_cool_down");
        Check(!Game.CanTap("UIWatchAds/btnWatchAds") && !HasDot("UIMap/btnWatchAds"));
        // Ten minutes away end the cool-down, and both the button and the dot on the map come
        // back.
        Game.Leave(TimeSpan.FromMinutes(10));
        Game.Run(1.1f);
        Check(Game.CanTap("UIWatchAds/btnWatchAds") && HasDot("UIMap/btnWatchAds"));
        Game.ClearMap();
    }

    void OpenLuckyChest()
    {
        // A single possible reward makes the outcome of the chest known in advance.
        Tables.tableBubbleAds.rewards = [new(RewardType.Gem, 4)];
        Game.WaitUntil(() => Game.CanTap("btnBubble"), 60);
        Picture("bubble");
        // Closing the popup must not use up the bubble, so it is tapped a second time.
        Tap("btnBubble", "UIBubbleAds/btnClose", "btnBubble");
        Picture("lucky_chest");
        int tasks = Tasks;
        Expect("4 Gem", Gain(() => Game.WatchVideo("btnBox")));
        // An unchanged count shows that a real video was played and no task took its place.
        Check(Tasks == tasks, "there are videos again");
        Game.Run(2);
        Picture("lucky_chest_reward");
        Tap("btnCloseAnimDone");
        Game.ClearMap();
        Check(!Game.Named("btnBubble").Any());
    }

    void TakeFreeCoins()
    {
        // Goes back to the first hotel, to show that the coins go to the hotel being visited and
        // not to the newest one.
        MapController.Instance!.OnChooseHotel(1, 1, null);
        Game.ClearMap();
        int newest = CurrencyManager.GetCoin(2);
        CurrencyManager.SetCoin(1, 0);
        Tap("coinRoot/btnPlus");
        Picture("free_coins");
        Game.WatchVideo("btnWatch");
        Game.TakeRewards();
        Expect((100, newest), (CurrencyManager.GetCoin(1), CurrencyManager.GetCoin(2)));
    }

    void SpinInAnotherHotel()
    {
        CurrencyManager.SetCoin(1, 0);
        // The first spin of the day is free. The second one costs coins that this hotel does not
        // have, so the popup offers to go to the other hotel.
        Tap("UIMap/btnSpin", "UISpinWheel/btnSpin", "btnCollect", "UISpinWheel/btnSpin");
        Picture("wheel_other_hotel");
        Tap("btnYes");
        Game.WaitUntil(() => GamePlayManager.currentHotel == 2);
        Game.WaitFor<SpinController>();

        // All slices pay the same, so the result does not depend on where the wheel stops.
        Tables.tableSpin.spinData.ForEach(static slice => slice.rewards = [new(RewardType.Gem, 3)]);
        Expect("-100 Coin, 3 Gem", Gain(() =>
        {
            Tap("UISpinWheel/btnSpin");
            Game.Run(1);
            // The game is killed while the wheel still turns. Both the price and the prize must
            // have been saved by then, or the gain would differ after the restart.
            Game.Restart(killed: true);
            Game.WaitForMap();
        }));
    }
}
