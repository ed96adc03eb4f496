/*
 * Checks what leaves the game as an analytics event and in which form. Tests call GameAnalytics
 * directly, after setting the current hotel and level where the event depends on them, and read
 * the result from game.Reports. Attribution is a second receiver with its own list of tokens, and
 * a table decides what it hears.
 */
using GamePlay;
using Lobbyhop.Host.Device;

namespace Lobbyhop.Tests;

public sealed class AnalyticsTests : IDisposable
{
    readonly EconomyGame game = new();

    public void Dispose() => game.Dispose();

    static HeadlessAnalytics Service => (HeadlessAnalytics)Stage.Current.Options.Analytics;

    [Fact]
    public void Only_integers_and_doubles_stay_numbers_and_empty_or_null_parameters_send_nothing()
    {
        GameAnalytics.TrackEvent("empty", []);
        GameAnalytics.TrackEvent("null", new() { ["a"] = null! });
        GameAnalytics.TrackEvent("mixed", new() { ["a"] = 1, ["b"] = 1.5, ["c"] = 2.5f, ["d"] = TrackingLocation.Map });
        // Assert.Single also proves that the first two calls sent nothing. The float and the enum
        // arrive as text, and the final "0" is a parameter that the tracking adds itself.
        Assert.Equal([1, 1.5, "2.5", "Map", "0"], Assert.Single(game.Reports).Parameters.Values);
    }

    /// <summary>
    /// The rows mark the borders: hotel 1 reports up to level 15 and hotel 3 up to 5. After that
    /// level 80 of hotel 3 is sent, but level 90 of hotel 1 is not.
    /// </summary>
    [Theory]
    [InlineData(1, 15, "LVL01_01_0015Win")]
    [InlineData(1, 16, null)]
    [InlineData(3, 5, "LVL01_03_0005Win")]
    [InlineData(3, 6, null)]
    [InlineData(3, 80, "LVL01_03_0080Win")]
    [InlineData(1, 90, null)]
    public void The_funnel_follows_the_first_levels_and_then_every_tenth(int hotel, int level, string? sent)
    {
        GamePlayManager.currentHotel = hotel;
        GamePlayManager.currentLevel = level;
        GameAnalytics.TrackEventGamePlay("Win");
        // When nothing was sent, SingleOrDefault gives an empty report whose name is null, which
        // matches the null rows.
        Assert.Equal(sent, game.Reports.SingleOrDefault().Name);
    }

    [Fact]
    public void Level_events_carry_the_level_and_its_losses()
    {
        GamePlayManager.currentHotel = 2;
        GamePlayManager.currentLevel = 5;
        // Losses are stored under the same text that the event sends as level_format, here for
        // hotel 2 and level 5.
        PlayerPrefsManager.SetInt("001_002_005", 3);
        GameAnalytics.TrackEventGamePlayOld("ClickPauseBtn");
        var sent = Assert.Single(game.Reports).Parameters;
        Assert.Equal([2, 5, "001_002_005", "3"], new[] { sent["hotel"], sent["level"], sent["level_format"], sent["lose_times"] });
    }

    [Fact]
    public void The_first_row_of_an_event_decides_whether_attribution_hears_of_it()
    {
        TableManager.Instance.tableEventTracking.configs =
        [
            new() { analytics_event = "Off", attribution_event = "first", enable_track = 0 },
            new() { analytics_event = "Off", attribution_event = "second", enable_track = 1 },
            new() { analytics_event = "On", attribution_event = "third", enable_track = 1 },
        ];
        // "Off" is decided by its first row, so the enabled second row has no effect. "on" finds
        // nothing, since names are compared with their case.
        foreach (string name in new[] { "Off", "On", "on", "Unlisted" }) GameAnalytics.TrackEvent(name);
        Assert.Equal(["third"], Service.AttributionTokens);
    }

    [Fact]
    public void A_failing_service_does_not_stop_the_caller()
    {
        // Adding gems reports an event, so this exception is thrown in the middle of AddGem. The
        // gems must be there all the same.
        Service.Tracked += (_, _) => throw new IOException("The disk is full.");
        CurrencyManager.AddGem(5);
        Assert.Equal(5, CurrencyManager.GetGem());
    }
}
