using GamePlay;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Tests;

public class HotelTests
{
    [Fact]
    public void A_thing_without_upgrades_keeps_the_size_that_others_give_it()
    {
        using var game = new HotelGame(level: 3, won: 2);
        var thing = new Node("churn", game.Stage.Lasting) { Scale = Vector2.Zero };
        thing.Add(new ResourceFile { positionId = 1 });
        (thing.Active, thing.Scale) = (false, Vector2.One);
        thing.Active = true;
        Assert.Equal(Vector2.One, thing.Scale);
    }

    [Fact]
    public void A_sensible_player_serves_every_guest_of_a_level()
    {
        using var game = new HotelGame();
        var player = new SensiblePlayer(game);
        game.Level.SpawnCustomer();
        int shot = 0;
        for (int s = 0; s < 90; s++)
        {
            game.Run(1, player.Think);
            if (Environment.GetEnvironmentVariable("SHOTS") is { } folder && s % 4 == 2) game.Stage.SavePicture($"{folder}/s{shot++:00}.png");
        }

        Assert.Equal([], LoggedErrors.Take());
        var count = GamePlayManager.dataCount;
        Assert.Equal((4, 4, 4, 0, 0), (count.num_cus, count.keys, count.num_cus_checkout, count.no_expire, count.no_banished));
        Assert.InRange(count.gold, 100, 160);
        Assert.All(game.Guests.listCustomer, c => Assert.False(c.Node.Active));
    }
}
