using Lobbyhop.Host.Device;

namespace Lobbyhop.Tests;

public class ServiceStartTests
{
    [Fact]
    public void An_ordinary_player_is_known_to_the_services_and_gets_no_developer_controls()
    {
        using var game = new WholeGame(new() { Won = 3 });
        game.ClearMap();
        var analytics = (HeadlessAnalytics)game.Stage.Options.Analytics;
        string id = DataLoginUtils.SyncUserId.ToString();
        Assert.Equal((id, id), (analytics.Properties["SERVER_USER_ID"], analytics.PushTags["SERVER_USER_ID"]));
        Assert.Equal(DataLoginUtils.SyncFullName, analytics.PushTags["SERVER_FULL_NAME"]);
        // The name goes to the push service alone; analytics knows the player by id.
        Assert.DoesNotContain("SERVER_FULL_NAME", analytics.Properties.Keys);
        Assert.NotNull(analytics.Push);
        var channel = Assert.Single(((HeadlessNotifications)game.Stage.Options.Notifications).Channels);
        Assert.Equal(new("example.lobbyhop", "Lobbyhop", "Notification Channel Lobbyhop"), channel);
        // Looked for on the open map, where these buttons would otherwise be within reach.
        Assert.False(game.CanTap("btnCheat") || game.CanTap("btnPlayPicked"));

        game.Restart();
        game.WaitForMap();
        // The crash reporter is checked after a restart, when the player's id is already stored
        // from the first run.
        Assert.Equal(id, ((HeadlessAnalytics)game.Stage.Options.Analytics).CrashUser);
    }
}
