using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>What keeps the player's progress when files or servers misbehave.</summary>
public sealed class RescueTests
{
    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void A_player_whose_save_files_are_gone_gets_the_servers_copy(int hotel, int won)
    {
        using var game = new WholeGame(new() { Hotel = hotel, Won = won });
        game.ClearMap();
        game.Restart(whileClosed: () => Array.ForEach(Directory.GetFiles(game.DataFolder, "preferences.json*"), File.Delete));
        game.ClearMap();
        Assert.Equal(won, DataManager.Get().GetHotelLevel(hotel));
    }

    [Fact]
    public void A_silent_force_set_that_the_server_keeps_listing_is_applied_once()
    {
        using var game = new WholeGame(new() { Won = 2 });
        game.Server.Troubles["/api/email"] = new()
        {
            Body = """{"status":"0","data":[{"id":1,"email_type":4,"gift":"{\"reward\":[{\"type\":1,\"number\":7}]}"}]}"""u8.ToArray(),
        };
        game.ClearMap();
        Assert.Equal(7, CurrencyManager.GetGem());
    }
}
