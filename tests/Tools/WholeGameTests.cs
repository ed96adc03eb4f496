/*
 * Checks that a restart two days later moves the server's time along and keeps the hotel.
 */
namespace Lobbyhop.Tests;

public sealed class WholeGameTests
{
    [Fact]
    public void A_player_who_stays_away_two_days_finds_the_server_two_days_on()
    {
        var date = new DateTime(2031, 7, 1, 12, 0, 0, DateTimeKind.Local);
        using var game = new WholeGame(new() { Hotel = 2, Won = 5, Date = date });
        game.ClearMap();
        game.Restart(after: TimeSpan.FromDays(2));
        game.ClearMap();
        // Compared in UTC, with five minutes to spare for time spent playing.
        Assert.Equal(date.AddDays(2).ToUniversalTime(), TimeUtils.GetStableServerTime(), TimeSpan.FromMinutes(5));
        Assert.Equal(2, GamePlay.GamePlayManager.currentHotel);
    }
}
