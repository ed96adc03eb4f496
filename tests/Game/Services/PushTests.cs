/*
 * Follows the push token from the service to the client information, the JSON that DataLoginUtils
 * builds. One test runs the local service twice on the same data folder to see that the token
 * lasts. The other raises the service's events by hand and reads the log. In both,
 * PushController.Start has to come first, since it connects the game to the service.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.LocalServices;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Tests;

public class PushTests
{
    static (string Token, string User) ClientInformation => (Sent("push_token"), Sent("push_user_id"));
    static string Sent(string key) => (string)JObject.Parse(DataLoginUtils.ClientDataToJson())[key]!;

    [Fact]
    public void The_device_gets_a_token_for_the_client_information_and_keeps_it_across_runs()
    {
        var folder = Directory.CreateTempSubdirectory("lobbyhop");
        var first = Run();
        var second = Run();
        folder.Delete(recursive: true);

        Assert.NotEmpty(first.Token);
        Assert.NotEqual(first.Token, first.User);
        // Both runs share one folder, so the second must find the token and the user that the
        // first one stored.
        Assert.Equal(first, second);

        (string Token, string User) Run()
        {
            using var analytics = new LocalAnalytics(folder.FullName);
            using var stage = new Stage(new StageOptions { DataFolder = folder.FullName, Analytics = analytics });
            TableManager.Instance.Init();
            PushController.Start();
            // The token is handed over after Start, so the game gets a frame before it is read.
            stage.Frame(.01);
            stage.Quit();
            return ClientInformation;
        }
    }

    [Fact]
    public void A_new_token_replaces_the_old_one_and_everything_else_is_only_logged()
    {
        using var game = new InterfaceGame();
        using var log = new LogWatch();
        PushController.Start();
        var push = ((HeadlessAnalytics)game.Stage.Options.Analytics).Push!;
        // Empty strings and not nulls, as long as no subscription has been reported.
        Assert.Equal(("", ""), ClientInformation);

        push.SubscriptionChanged(new("user", "old-token", IsSubscribed: true));
        push.SubscriptionChanged(new("user", "new-token", IsSubscribed: true));
        push.Received(new("Unopened"));
        push.Opened(new("Hello", new Dictionary<string, object> { ["gift"] = 1 }));
        push.Opened(new("Plain"));
        push.PermissionChanged((true, false));
        push.EmailSubscriptionChanged((false, true));

        Assert.Equal(("new-token", "user"), ClientInformation);
        // Both tokens end in "-token", so this one check shows that neither was written to the
        // log.
        Assert.DoesNotContain(log.Lines, line => line.Contains("-token"));
        Assert.Equal(
        [
            "Push opened: Hello", """Push data: {"gift":1}""", "Push opened: Plain", "Push data: null",
            "Push permission: True to False", "Push email subscription: False to True",
        ], log.Lines.Where(line => line.StartsWith("Push")).Skip(2));
    }
}
