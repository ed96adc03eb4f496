/*
 * Checks the items on the hotel map that follow an upgrade: whether they are there at the saved
 * level, and which picture they show. A hidden item is recognised by its scale of zero.
 */
using GamePlay;

namespace Lobbyhop.Tests;

public class MapItemTests
{
    static ResourceItemMap Item(MapGame game, string config) =>
        game.Stage.FindAll<ResourceItemMap>().Single(item => item.upgradeByConfigName == config);

    [Theory]
    [InlineData(2, false, false), InlineData(1, false, true)]
    [InlineData(2, true, true), InlineData(1, true, false)]
    public void A_thing_is_there_once_the_next_level_has_it(int levelsToGo, bool invert, bool shown)
    {
        using var game = new MapGame(level: 1);
        game.Arrive();
        var sofa = Item(game, "lobby");
        // The node goes off while invert and the level change, and comes back on afterwards, so
        // that the item decides again from the new values.
        sofa.Node.Active = false;
        sofa.invert = invert;
        // With one level to go the next level is the unlocking one, which is enough; with two it
        // is not, and invert swaps both answers.
        MapGame.Hotel(1).Level = UpgradeManager.GetLevelUnlock("lobby") - levelsToGo;
        sofa.Node.Active = true;
        Assert.Equal(shown, sofa.Node.Scale != Vector2.Zero);
    }

    [Fact]
    public void A_bought_upgrade_shows_on_the_map_without_leaving_it()
    {
        using var game = new MapGame(level: 9);
        MapGame.Hotel(1).Coins = 200;
        game.Arrive();
        UIUtils.OpenUpgrade();
        game.Run(1);
        UpgradeController.Instance!.AutoSelectItem(1);
        game.Click("btnUpgrade");
        game.Run(6);
        game.Click("btnClaim");
        // Only the claimed machine moves on to picture 2; the snack table, which was not bought,
        // keeps picture 1.
        Assert.EndsWith("juice_machine-2", Item(game, "juice_machine").imgItem!.Picture);
        Assert.EndsWith("snack_table-1", Item(game, "snack_table").imgItem!.Picture);
    }
}
