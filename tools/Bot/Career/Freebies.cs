/*
 * Collects free rewards by way of the map's buttons. Collect asks HasDot for one button after the
 * other and passes the matching errand to Visit, which opens the screen, runs the errand and
 * clears the map again for the next question. Errands on lists with claim buttons share ClaimAll;
 * the others work through their own screens. CollectEarnings is a separate call, since it goes by
 * the button's presence and not by a dot.
 */
using Decorate;
using EventHalloween;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Bot;

/// <summary>Follows the map's red dots and takes what costs nothing. Every visit begins and ends on the free map.</summary>
sealed class Freebies(WholeGame game)
{
    /// <summary>
    /// For one run of ClaimAll: 50 claims pass, and a button that is still active after them is a
    /// failure.
    /// </summary>
    const int MostClaims = 50;

    Stage Stage => game.Stage;

    public void Collect()
    {
        // Each dot is asked for just before its visit, so what an earlier errand brought in can
        // still light a later one.
        if (HasDot<EmailButton>()) Visit<EmailButton>(ReadMail);
        if (HasDot<SpinButton>()) Visit<SpinButton>(Spin);
        if (HasDot<BackPackButton>()) Visit<BackPackButton>(ConvertCards);
        if (HasDot<DecorateButton>()) Visit<DecorateButton>(Decorate);
        // EventController is the one of EventHalloween here, through the using above. CanFlip
        // comes first, as a dot alone does not mean that a tile can be turned.
        if (CanFlip && HasDot<EventController>()) Visit<EventController>(FlipTiles);
        if (HasDot<DailyQuestButton>()) Visit<DailyQuestButton>(ClaimDailyQuests);
        if (HasDot<AchievementButton>()) Visit<AchievementButton>(ClaimAchievements);
        if (HasDot<ChapterButton>()) Visit<ChapterButton>(ClaimChapter);
    }

    /// <summary>No dot tells of them, so the player looks once a day.</summary>
    public void CollectEarnings()
    {
        if (Stage.Find<HotelListButton>() != null) Visit<HotelListButton>(ClaimEarnings);
    }

    bool HasDot<T>() where T : MapButton
    {
        // Refreshed first, so that the dot shows the state after the last visit. A button that is
        // not on the stage counts as having no dot.
        UIMap.Instance!.RefreshButtonOnMap();
        return Stage.Find<T>() is { redDot.Active: true };
    }

    void Visit<T>(Action errand) where T : MapButton
    {
        var button = Stage.Find<T>()!.Get<Button>()!;
        // The button can be out of the finger's reach until btnDown has been tapped.
        if (!game.Finger.Reaches(button) && game.CanTap("UIMap/btnDown")) game.Tap("UIMap/btnDown");
        game.Tap(button);
        errand();
        game.ClearMap();
    }

    void ReadMail()
    {
        var letter = game.WaitFor<EmailDetailController>();
        // Copied to a list, because the taps can change the stage while the loop runs.
        foreach (var mail in Stage.FindAll<EmailItem>().ToList())
        {
            game.Tap(mail.root.Get<Button>()!);
            // With full hearts, a letter that holds a heart among its gifts is opened but left
            // unclaimed, the other gifts included.
            bool keepsHeart = HeartManager.IsFull() && mail.emailData.ParseRewards().Exists(static gift => gift.type == RewardType.HEART);
            if (keepsHeart || !letter.btnClaim.IsActive) continue;
            game.Tap(letter.btnClaim);
            game.TakeRewards();
        }
    }

    void Spin()
    {
        var wheel = game.WaitFor<SpinController>();
        // FollowSpotlight returns true while it has something to follow, so the wheel is left
        // alone until that is over.
        game.WaitUntil(() => !game.FollowSpotlight());
        game.Tap(wheel.btnSpin);
        // Ends as soon as the prize can be collected; Visit's ClearMap comes next.
        game.WaitUntil(() => wheel.btnCollect.IsActive);
    }

    void ConvertCards()
    {
        var backpack = game.WaitFor<UIBackPack>();
        foreach (var cards in Stage.FindAll<UIBackPackItem>().Where(IsConvertible).ToList())
        {
            game.Tap(cards.Get<Button>()!);
            game.Tap(backpack.btnConvert);
            // The animation has to be closed before the next cards are tapped.
            game.Tap(backpack.btnCloseConvertAnim);
        }
    }

    static bool IsConvertible(UIBackPackItem item) =>
        TableManager.Instance.tableGlobal.listRewardConvert.Contains((int)item.rewardType) && item.Owned >= CardConversion.CardsPerBooster;

    void Decorate()
    {
        OpenTasks();
        // Cards and tasks are read afresh in each round, and the loop ends when no listed task is
        // within the player's cards. The list is opened again after each task for that reason.
        while (Stage.FindAll<ItemTask>().FirstOrDefault(static t => t.itemInfor.card_require <= CurrencyManager.GetCardDeco()) is { } task)
        {
            game.Tap(task.btnDo);
            game.Tap("btnYes");
            OpenTasks();
        }
    }

    /// <summary>The list hands out its gifts when it opens.</summary>
    void OpenTasks()
    {
        game.Tap("btnMenu");
        game.ClearUntil(() => game.CanTap("btnInfor"), "the villa's tasks");
    }

    /// <summary>
    /// Needs time left in the event and an unlocked stage that is neither cleared nor out of flips;
    /// without such a stage the pattern fails on null.
    /// </summary>
    static bool CanFlip =>
        EventHalloween.APIManager.GetTimeShowEvent() > 0 && CandyStage.LastUnlocked is { CanFlipTile: true, IsCleared: false };

    void FlipTiles()
    {
        var stage = CandyStage.LastUnlocked;
        game.WaitFor<HalloweenController>();
        // Stays with the stage that the visit began on: once the next one is unlocked,
        // LastUnlocked differs and the loop ends.
        while (CanFlip && stage == CandyStage.LastUnlocked)
        {
            game.Tap(Stage.FindAll<TileItem>().First(tile => !stage.IsFlipped(tile.tileId)).btnTile);
            game.Run(3);
            // The last stage has tiles left when it is complete.
            if (!game.CanTap("btnContinue")) continue;
            game.Tap("btnContinue");
            game.Run(2);
        }
    }

    void ClaimDailyQuests() => ClaimAll<DailyQuestItem>(static row => row.btnClaim, game.TakeRewards);

    void ClaimAchievements() => ClaimAll<AchievementItem>(static cell => cell.btnClaim, () =>
    {
        // The offer to double the reward is closed, not taken, or it would lie over the next
        // claim.
        if (Stage.Find<UIDoubleReward>() is { } offer) game.Tap(offer.btnClose!);
        game.Run(1);
    });

    void ClaimChapter()
    {
        var list = game.WaitFor<ChapterController>().scrollView;
        // Rows are looked for after a move to either end: with 8 entries, at 0 and at 7.
        foreach (int end in new[] { 0, list.Count - 1 })
        {
            list.MoveTo(end);
            game.Run(1);
            ClaimAll<ChapterItem>(static row => row.btnClaim, () => game.Run(1));
        }
        var chest = Stage.Find<ChapterProgress>()!.btnClaim;
        if (chest.IsActive) game.Tap(chest);
    }

    void ClaimEarnings()
    {
        var list = game.WaitFor<NaviController>();
        foreach (var hotel in HotelDataManager.GetListMapData())
            if (list.GetNaviItem(hotel.hotel_id) is { reward.btnClaim.IsActive: true } card) game.Tap(card.reward.btnClaim);
    }

    /// <summary>Looks again after every claim, since the lists sort themselves.</summary>
    void ClaimAll<T>(Func<T, Button> claimOf, Action afterClaim) where T : Component
    {
        // Needs at least one row to appear, even if nothing in the list can be claimed.
        game.WaitFor<T>();
        for (int claims = 0; Stage.FindAll<T>().Select(claimOf).FirstOrDefault(static b => b.IsActive) is { } claim; claims++)
        {
            if (claims == MostClaims) throw game.Failure($"{claim.Node.Path} can be claimed again and again");
            game.Tap(claim);
            afterClaim();
        }
    }
}
