/*
 * Checks that the login which repeats after a sleep disturbs neither open popups, nor typed text,
 * nor a choice between two saves. A sleep makes the game lose the server's time, and
 * TimeUtils.useServerTime turns true again once a login has brought it back, so tests wait for
 * that flag. Conflicts are made by a second device that pushes to the same account. Those tests
 * first wait until nothing is unsent, so that the tablet's push is the newer one.
 */
namespace Lobbyhop.Tests;

/// <summary>After a sleep of the machine the game logs in again for the server's time, whatever the player is doing.</summary>
public sealed class RepeatedLoginTests : IDisposable
{
    readonly WholeGame game = new(new() { Won = 6, Gems = 10 });

    public RepeatedLoginTests() => game.ClearMap();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Asserts that the server's time is lost before waiting for it. Without that, the wait could
    /// end at once, before any new login. The last second gives the login's effects time to show.
    /// </summary>
    void Sleep()
    {
        game.Sleep(TimeSpan.FromHours(1));
        Assert.False(TimeUtils.useServerTime);
        game.WaitUntil(static () => TimeUtils.useServerTime);
        game.Run(1);
    }

    /// <summary>
    /// The shared user name puts the tablet on this player's account, so its push makes the
    /// server's save newer than the local one.
    /// </summary>
    void PlayOnTablet()
    {
        const string Tablet = "tablet";
        game.Stage.Http.Post("/api/user_login_by_device_id", [new("username", DataLoginUtils.GetDeviceID()), new("device_id", Tablet)],
            static _ => { });
        game.Frame();
        game.PushFrom(Tablet);
    }

    [Fact]
    public void It_neither_closes_popups_nor_replaces_a_typed_name()
    {
        game.Open("UIRecommendLogin");
        // The popup must survive the login and still work, which the sign-in through its button
        // shows.
        Sleep();
        game.Tap("UIRecommendLogin/btnLogin");
        game.Type("inputLoginName", "Ada");
        game.Tap("btnSignIn");
        game.ClearMap();

        game.Open("UISetting");
        game.Tap("btnEdit");
        game.Type("inputName", "Grace");
        Sleep();
        // "Grace" was typed but not confirmed, so the login must not put the stored name back into
        // the field.
        Assert.Equal("Grace", game.Stage.Find<UIUserProfile>()!.inputName.Text);
        Assert.NotNull(game.Stage.Find<UISetting>());
    }

    [Fact]
    public void A_Connect_that_succeeds_at_the_second_try_closes_the_settings()
    {
        const string SocialLogin = "/api/user_login_by_cloud_username";
        game.Open("UISetting");
        game.Server.Troubles[SocialLogin] = new() { Status = 503 };
        game.Tap("btnConnect");
        game.Type("inputLoginName", "Ada");
        game.Tap("btnSignIn");
        game.Server.Troubles[SocialLogin] = null;
        // No name is typed this time: the second try has to succeed by itself and then close the
        // settings.
        game.Tap("btnConnect");
        game.WaitUntil(() => game.Stage.Find<UISetting>() == null);
    }

    [Fact]
    public void It_does_not_replace_what_another_device_has_pushed_meanwhile()
    {
        game.WaitUntil(static () => !DataSyncUtils.HasUnsent);
        PlayOnTablet();
        game.Sleep(TimeSpan.FromHours(1));
        // The login finds the tablet's save on the server and must ask the player instead of
        // taking either one.
        game.WaitFor<UIChooseData>();
    }

    [Fact]
    public void It_does_not_ask_again_what_a_push_has_just_asked()
    {
        game.WaitUntil(static () => !DataSyncUtils.HasUnsent);
        PlayOnTablet();
        // The login starts first but is answered late, so the push overtakes it and puts the
        // question. The login must not add a popup of its own.
        game.Server.Troubles["/api/user_login"] = new() { Delay = TimeSpan.FromSeconds(.5) };
        APIServerManager.Instance.DoLogin();
        CurrencyManager.SetGem(5);
        APIServerManager.Instance.DoSyncData();
        game.WaitFor<MsgBoxController>();
        Assert.Single(game.Popups);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_login_undoes_the_choice_of_this_devices_save_before_the_server_knows_it(bool restarted)
    {
        const string Pushes = "/api/user_sync_data";
        game.WaitUntil(static () => !DataSyncUtils.HasUnsent);
        PlayOnTablet();
        // The server's copy is ahead, so a login would take it.
        CurrencyManager.SetGem(5);
        game.Tap("UIMsgBox/btnYes");
        // Loses the server's time while the choice is open, so a login is due as soon as the
        // player has chosen.
        game.Sleep(TimeSpan.FromHours(1));
        // The choice of the local save cannot reach the server now, which leaves the tablet's save
        // there for a login to find.
        game.Server.Troubles[Pushes] = new() { Status = 503 };
        game.Tap("localData/btnChoose");
        game.Run(3);
        if (restarted)
        {
            // Another device may have played on meanwhile, so the player is asked again.
            game.Restart(killed: true);
            game.ClearUntil<UIChooseData>();
            game.Tap("localData/btnChoose");
        }
        game.Server.Troubles[Pushes] = null;

        // Waits longer than usual, because the login has to hold back until the refused push has
        // been repeated and accepted.
        game.WaitUntil(static () => TimeUtils.useServerTime, seconds: 120);
        game.Run(1);
        // The 5 gems belong to the chosen local save, and no further question may be open.
        Assert.Equal((5, 0), (CurrencyManager.GetGem(), game.Popups.Count()));
    }
}
