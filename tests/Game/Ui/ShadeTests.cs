/*
 * Opens a popup in a whole game, taps a label that lies outside its panel, and checks a second
 * later that this same popup is still the only one open.
 */
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Tests;

public sealed class ShadeTests
{
    [Theory]
    [InlineData("UIShop", "Any purchase removes ads")]
    [InlineData("UISpinWheel", "Lucky Wheel")]
    public void A_click_on_a_text_beside_the_panel_leaves_the_popup_open(string name, string text)
    {
        using var game = new WholeGame(new() { Won = 13 });
        game.ClearMap();
        game.Open(name);
        game.Run(1);
        var popup = game.Popups.Single();
        // Single throws unless exactly one label bears the text, so a changed caption fails before
        // the tap.
        game.Finger.Tap(game.Finger.PlaceOf(popup.Node.GetAllBelow<Label>().Single(label => label.Text == text).Node));
        game.Run(1);
        Assert.Equal([popup], game.Popups);
    }
}
