/*
 * Checks single rules of the stage events by writing their static state directly (round data,
 * stage, level, candies), calling one rule and reading the result back. The map game is created
 * before each test and disposed after it, and the event classes are reached through their static
 * members, so a test sets up what it relies on before it asks.
 */
using EventHalloween;
using EventWT;
using GamePlay;
using Tulip = EventTulip.APIManager;

namespace Lobbyhop.Tests;

public sealed class StageEventRulesTests : IDisposable
{
    const string FarOff = "2099/01/01 00:00:00";

    readonly MapGame game = new(level: 35);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The table holds two levels in hotel1 and one each in hotel2 and hotel4. Two open hotels give
    /// three levels for three slots, so all are drawn. In the last row hotel4 is locked, which
    /// leaves three levels for four slots, and the track stays empty instead of repeating one.
    /// </summary>
    [Theory]
    [InlineData(3, 2, "1:5 1:9 2:4")]
    [InlineData(2, 1, "1:5 1:9")]
    [InlineData(4, 4, "1:5 1:9 2:4 4:7")]
    [InlineData(4, 3, "")]
    public void A_track_has_no_level_twice_and_none_of_a_locked_hotel(int slots, int hotels, string levels)
    {
        var table = new TableWorldTour
        {
            maxLevel = slots,
            dicLevelData = new() { ["hotel1"] = [5, 9], ["hotel2"] = [4], ["hotel4"] = [7] },
        };
        // Twenty seeds, because a single draw could avoid a repeated or locked level by luck.
        for (int seed = 0; seed < 20; seed++)
        {
            var track = TrackDraw.Draw(table, hotels, new(seed));
            Assert.Equal(levels, string.Join(' ', track.Select(static s => $"{s.hotelId}:{s.level}").Order()));
        }
    }

    /// <summary>
    /// Stage 1 begins at 5 won levels, so losing at 6 falls back to 5, while at exactly 5 there is
    /// nothing to lose and no replay is offered. The heart is paid in all rows, and levelReset
    /// keeps the count from before the loss.
    /// </summary>
    [Theory]
    [InlineData(0, 3, true, 0)]
    [InlineData(1, 5, false, 5)]
    [InlineData(1, 6, true, 5)]
    public void A_lost_tulip_level_costs_a_heart_and_the_levels_of_its_stage(int gifts, int won, bool replayOffered, int wonAfter)
    {
        Tulip.eventData = new() { time_to = FarOff };
        GamePlayManager.currentMode = LevelModeType.Tulip;
        Tulip.SetStage(gifts);
        Tulip.SetLevel(won);
        Assert.Equal(replayOffered, Tulip.IsShowNSC());

        Tulip.ResetLevel();

        Assert.Equal((wonAfter, won, 4), (Tulip.GetCurrentLevel(), Tulip.levelReset, EventTulip.HeartEventManager.GetHeart()));
    }

    /// <summary>
    /// Stage 4 with 25 levels is ready for its last gift. The second claim adds no gems, and the
    /// current stage data stays at stage 5 instead of running past the end.
    /// </summary>
    [Fact]
    public void The_last_tulip_gift_is_given_once()
    {
        Tulip.SetStage(4);
        Tulip.SetLevel(25);
        int gems = CurrencyManager.GetGem();
        Tulip.ClaimStage();
        Tulip.ClaimStage();
        Assert.Equal((gems + 40, true, 5), (CurrencyManager.GetGem(), Tulip.GetAllStage(), Tulip.GetCurrentStageData().stage));
    }

    /// <summary>
    /// The highest pack bought decides: with only pack 2 bought, pack 3 is offered and pack 1 is
    /// not made up for. After pack 3 nothing is left.
    /// </summary>
    [Theory]
    [InlineData(new int[] { }, 1)]
    [InlineData(new[] { 1 }, 2)]
    [InlineData(new[] { 2 }, 3)]
    [InlineData(new[] { 3 }, null)]
    public void The_pack_after_the_last_one_bought_is_on_offer(int[] bought, int? offered)
    {
        Tulip.eventData = new() { id = 7, time_to = FarOff };
        foreach (int pack in bought) TulipPackManager.SetBuyPackId(7, pack);
        Assert.Equal(offered, TulipPackManager.GetAvailablePackData()?.id);
    }

    [Fact]
    public void Levels_carry_candies_below_the_upper_bound_until_every_tile_is_turned()
    {
        EventHalloween.APIManager.eventData = new() { time_to = FarOff };
        EventHalloween.APIManager.Config.candyPerLvl =
        [
            new() { levelFrom = 1, levelTo = 10, minCandy = 3, maxCandy = 6 },
            new() { levelFrom = 11, levelTo = 11, minCandy = 2, maxCandy = 2 },
        ];
        // Of 3 to 6 the 6 is never drawn, yet equal bounds of 2 and 2 still give 2, and level 12
        // lies in no range and gives 0. With even chances, fifty draws miss one of three values
        // about five times in a billion.
        Assert.Equal([3, 4, 5], Draws(10));
        Assert.Equal([2], Draws(11));
        Assert.Equal([0], Draws(12));

        DataManager.Get().halloween.Candy = 1000;
        foreach (var stage in CandyStage.All)
        {
            foreach (int tile in stage.GetOrder()) Assert.True(stage.Flip(tile));
            Assert.True(stage.Complete());
        }
        Assert.Equal([0], Draws(10));
        Assert.Equal(3, DataManager.Get().halloween.LastUnlockedStageIndex);

        static int[] Draws(int level) =>
            [.. Enumerable.Repeat(level, 50).Select(EventHalloween.APIManager.GetNumCandyInlevel).Distinct().Order()];
    }

    /// <summary>
    /// The 28th tile is the one that decides: with 27 turned, the first stage still has something
    /// covered and is named. With 28 it has nothing left, the second is fully turned as well, and
    /// the notice moves on to stage 3.
    /// </summary>
    [Theory]
    [InlineData(27, "stage 1")]
    [InlineData(28, "stage 3")]
    public void A_candy_stage_without_covered_tiles_names_the_first_that_has_some(int turnedOnFirst, string named)
    {
        DataManager.Get().halloween.Candy = 1000;
        var (first, second) = (new CandyStage(0), new CandyStage(1));
        for (int tile = 1; tile <= turnedOnFirst; tile++) first.Flip(tile);
        first.Complete();
        foreach (int tile in second.GetOrder()) second.Flip(tile);

        game.Arrive();
        PopupManager.Instance.OpenPopup(UIConstants.UIHalloween);
        game.Run(1);
        Assert.Contains(named, game.Stage.Find<RightPanelController>()!.txtNotice.Text);
    }

    [Fact]
    public void The_map_leaves_the_timings_of_a_loading_level_alone()
    {
        game.Arrive();
        var timings = GamePlayDataManager.Instance.GetLevelData(5).time_data;
        // Reading level 5 has made its timings the current ones. The call below is made only for
        // its side effects, and must not put another level's timings in their place.
        Assert.Same(timings, GamePlayDataManager.timeConfig);
        UIStarGiftBox.NextLevelGivesCards();
        Assert.Same(timings, GamePlayDataManager.timeConfig);
    }
}
