/*
 * Taps one settings button twenty times and checks after each tap whether cheats are enabled.
 */
namespace Lobbyhop.Tests;

public sealed class TesterSwitchTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_tenth_tap_in_the_settings_corner_switches_the_developer_button_of_a_tester(bool tester)
    {
        using var game = new WholeGame(new() { Won = 2, Tester = tester });
        game.ClearMap();
        game.Tap("btnSetting");
        for (int tap = 1; tap <= 20; tap++)
        {
            game.Tap("UISetting/btnCheat");
            // For a tester the pattern holds on taps 1 to 9, fails on 10 to 19 and holds again on
            // 20; for others the result stays false.
            Assert.Equal(tester && tap is < 10 or 20, CheatManager.IsEnableCheat());
        }
    }
}
