/*
 * Lets a simulated player tap through long stretches of hotel time while watchers look at each
 * unpaused frame for stuck staff, odd movement and wrong coins. Two tests share Play, which also
 * checks logged errors and the queues. The third builds its own longer level and uses the work
 * watcher alone.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>Hours without a break, in which nobody may get stuck and every coin must be right.</summary>
public class HotelHourTests
{
    [Theory]
    [InlineData(true, 400)]
    [InlineData(false, 100)]
    public void An_hour_of_taps_with_sense_or_without(bool sense, int served)
    {
        using var game = new HotelGame(level: 30, won: 29, also: "day");
        var ledger = Play(game, sense ? new SensiblePlayer(game).Think : new RandomPlayer(game).Think, 3600);
        // Coins are compared with the ledger's own reckoning and not a fixed sum, because the
        // result depends on the player's taps.
        Assert.Equal(ledger.Owed, GamePlayManager.dataCount.gold);
        Assert.InRange(ledger.Served, served, 2000);
    }

    /// <summary>With everything that a hotel can have.</summary>
    [Fact]
    public void Half_an_hour_of_taps_at_random_at_the_fair()
    {
        using var game = new HotelGame(level: 9, seed: 13, hotel: 9, also: "fair");
        var ledger = Play(game, new RandomPlayer(game).Think, 1800);
        Assert.InRange(ledger.Served, 50, 2000);
    }

    [Theory]
    [InlineData(3), InlineData(4), InlineData(5)]
    public void Taps_at_random_leave_nobody_stuck_in_a_later_hotel(int hotel)
    {
        using var game = new HotelGame(level: 20, hotel: hotel);
        var level = game.Level.currentLevelData;
        // Twenty times the orders, with the guest count and time limit raised to match, so that
        // the level does not run out within the 900 seconds.
        level.orders = [.. Enumerable.Repeat(level.orders, 20).SelectMany(static orders => orders)];
        level.num_cus = level.orders.Count;
        level.time_limit = 3600;
        UiTopbarGameplay.Instance!.InitData();
        var (player, watch) = (new RandomPlayer(game), new WorkWatch(game));
        game.Level.StartLevel();
        game.Run(900, () =>
        {
            player.Think();
            // A paused frame is not counted, since staff who stand still during a pause are not
            // stuck. The player still acts.
            if (!game.Level.isPaused) watch.Look(1 / 30f);
        });
        Assert.InRange(GamePlayManager.dataCount.num_cus_checkout, 8, level.num_cus);
    }

    static Ledger Play(HotelGame game, Action player, float seconds)
    {
        // The watchers are created before the level starts, so they see it from its first frame.
        var (watch, gait, ledger) = (new WorkWatch(game), new GaitWatch(game), new Ledger(game));
        game.Level.StartLevel();
        game.Run(seconds, () =>
        {
            player();
            if (game.Level.isPaused) return;
            watch.Look(1 / 30f);
            gait.Look();
            ledger.Look();
        });
        // A last look takes in what changed after the final unpaused one.
        ledger.Look();
        Assert.Equal([], LoggedErrors.Take().Distinct());
        Assert.All(game.Guests.dicCusOrder.Values.SelectMany(static queue => queue),
            static guest => Assert.True(guest.Node.Active, "Somebody who has left still stands in a queue."));
        return ledger;
    }
}
