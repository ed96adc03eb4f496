/*
 * Plays a level at random, pauses it again and again, and compares snapshots of the hotel taken
 * before and after ten seconds of pause. Look gathers the clock, the counts, staff, guests, timer
 * bars and vehicles as text, with Of describing one character. A second test checks that a failing
 * pause handler does not stop the next one.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>While a level is paused, nobody moves, works or loses patience.</summary>
public class BreakTests
{
    [Theory]
    [InlineData(1, 30, "day")]
    [InlineData(9, 9, "fair")]
    public void Nothing_happens_in_a_break(int hotel, int level, string also)
    {
        using var game = new HotelGame(level, won: level - 1, hotel: hotel, also: also);
        var player = new RandomPlayer(game);
        game.Level.StartLevel();
        game.Run(6);
        for (int i = 0; i < 40; i++)
        {
            // Between 5 and 15 seconds of play, so the 40 pauses fall into different situations.
            game.Run(5 + 10 * game.Stage.Random.NextSingle(), player.Think);
            game.Level.PauseGame(isShowUI: false);
            var before = Look(game);
            game.Run(10);
            Assert.Equal(before, Look(game));
            game.Level.UnPause();
        }
    }

    [Fact]
    public void A_thing_that_fails_keeps_nobody_else_from_resting()
    {
        using var game = new HotelGame();
        game.Level.StartLevel();
        bool rests = false;
        // Added first, so that it throws before the handler that sets rests is reached. The error
        // must still be logged, exactly once.
        GamePlayManager.onGamePause.Add(static () => throw new InvalidOperationException("A thing of the hotel fails."));
        GamePlayManager.onGamePause.Add(() => rests = true);
        game.Level.PauseGame(isShowUI: false);
        Assert.True(rests);
        Assert.Contains("A thing of the hotel fails.", Assert.Single(LoggedErrors.Take()));
    }

    /// <summary>
    /// Lines of text compare by value. Inactive guests and hidden bubbles are left out.
    /// </summary>
    static List<string> Look(HotelGame game) =>
    [
        $"{UiTopbarGameplay.Instance!.GetTimeRemain()} s {JsonUtils.SerializeObject(GamePlayManager.dataCount)}",
        .. new StaffController[] { PlayerController.Instance!, ReceptionistController.Instance! }.Select(static s =>
            Of(s) + s.GetNumPositon()),
        .. game.Guests.listCustomer.Where(static c => c.Node.Active)
            .Select(static c => Of(c) + (c.bubble.Node.Active ? $"{c.bubble.status} {c.bubble.imgProcess.Fill}" : "")),
        .. game.Stage.FindAll<TimerItem>().Select(static t => $"bar {t.fillImage.Fill}"),
        .. game.Stage.FindAll<Vehicle>().Select(static v => $"vehicle {v.Node.WorldPosition}"),
    ];

    static string Of(CharacterBase who) => $"{who.Node.Name} {who.status} {who.Node.WorldPosition} {who.currSkeleton.Animation} ";
}
