/*
 * Lets an automatic player run a hotel for a simulated hour and checks the outcome. Play starts
 * the level, and on every step the player acts first, then WorkWatch and Ledger look at the
 * result. Logged errors are gathered on the way, and at the end the ledger's sum must equal the
 * game's gold.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>An hour without a break, in which nobody may get stuck and every coin must be right.</summary>
public class HotelHourTests
{
    [Fact]
    public void An_hour_of_sensible_taps()
    {
        var (guests, served) = Play(game => new SensiblePlayer(game).Think);
        Assert.InRange(guests, 150, 380);
        Assert.True(served > 2 * guests, $"{served} orders of {guests} guests");
    }

    [Theory]
    [InlineData(1)]
    public void An_hour_of_taps_at_random(int seed)
    {
        var (guests, served) = Play(game => new RandomPlayer(game).Think, seed);
        Assert.InRange(guests, 150, 380);
        Assert.True(served > 100, $"{served} orders of {guests} guests");
    }

    /// <summary>
    /// Returns the game's own count of guests with the ledger's count of orders. Both are read
    /// before the game is disposed at the end of the method.
    /// </summary>
    static (int Guests, int Served) Play(Func<HotelGame, Action> player, int seed = 1)
    {
        using var game = new HotelGame(level: 30, seed, won: 29, also: "day");
        var (watch, ledger, think) = (new WorkWatch(game), new Ledger(game), player(game));
        var faults = new List<string>();
        Log.Written += Note;
        game.Level.StartLevel();
        game.Run(3600, () =>
        {
            think();
            // The player still thinks while the level is paused, but the watchers skip those
            // steps, so paused time is not counted as time stuck.
            if (game.Level.isPaused) return;
            watch.Look(1 / 30f);
            ledger.Look();
        });
        Log.Written -= Note;
        Assert.Equal([], faults.Distinct());
        Assert.Equal(ledger.Owed, GamePlayManager.dataCount.gold);
        return (GamePlayManager.dataCount.num_cus, ledger.Served);

        void Note(LogLine line)
        {
            if (line.IsError && !line.Text.StartsWith("no sound")) faults.Add(line.Text);
        }
    }
}
