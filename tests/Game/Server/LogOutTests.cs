/*
 * Checks that a logout first brings the player's changes to the server, and that they are lost
 * only by the player's own decision. The constructor leaves a game whose save of 10 gems the
 * server already has. Tests then change the gems, disturb the push with a Trouble and log out. The
 * device gets its save back from the server afterwards, so the number of gems shows what had
 * arrived: 10 for the old save, 25 or 26 for the changes.
 */
using System.Text;
using GamePlay;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>What a logout may take from the player, and what it must not.</summary>
public sealed class LogOutTests : IDisposable
{
    const string Pushes = "/api/user_sync_data";

    readonly WholeGame game = new(new() { Hotel = 2, Won = 6, Gems = 10 });

    /// <summary>
    /// Waits until nothing is unsent. Otherwise a push from the start could meet a Trouble meant
    /// for the logout, or the server might not have the 10 gems yet.
    /// </summary>
    public LogOutTests()
    {
        game.ClearMap();
        game.WaitUntil(static () => !DataSyncUtils.HasUnsent);
    }

    public void Dispose() => game.Dispose();

    static bool IsOpen(string popup) => PopupManager.Instance.IsActivePopup(popup);

    /// <summary>Logs out; the same device then gets its save back from the server.</summary>
    void LogOutAndReturn()
    {
        APIServerManager.Instance.DoLogOut();
        game.WaitUntil(static () => DataLoginUtils.SyncUserId == 0);
        game.ClearMap();
    }

    /// <summary>
    /// The four ways to fail are no connection, an error status, a proper answer that refuses, and
    /// a reply that is not JSON.
    /// </summary>
    [Theory]
    [InlineData(null, null)]
    [InlineData(500, "sorry")]
    [InlineData(200, """{"status":"1"}""")]
    [InlineData(200, "<html>")]
    public void Changes_that_the_server_does_not_take_are_lost_only_if_the_player_insists(int? status, string? body)
    {
        game.Server.Troubles[Pushes] = body == null ? Trouble.Offline : new() { Status = status, Body = Encoding.UTF8.GetBytes(body) };
        CurrencyManager.SetGem(25);
        APIServerManager.Instance.DoLogOut();
        game.Tap("UIMsgBox/btnYes");
        // Yes keeps the player logged in with the changes, and the loading indicator must not be
        // left behind.
        Assert.Equal((25, false), (CurrencyManager.GetGem(), IsOpen(UIConstants.UILoadIndicator + "LogOut")));

        APIServerManager.Instance.DoLogOut();
        // No gives the changes up, so the server's 10 gems come back in place of 25.
        game.Tap("UIMsgBox/btnNo");
        game.ClearMap();
        Assert.Equal(10, CurrencyManager.GetGem());
        LoggedErrors.Take();
    }

    [Fact]
    public void Changes_that_come_during_the_last_push_are_pushed_too_and_nobody_can_tap_meanwhile()
    {
        // The reply takes .3 seconds and the frame below uses .1, so the push is still under way
        // for the checks that follow.
        game.Server.Troubles[Pushes] = new() { Delay = TimeSpan.FromSeconds(.3) };
        CurrencyManager.SetGem(25);
        APIServerManager.Instance.DoLogOut();
        game.Stage.Frame(.1);
        Assert.True(IsOpen(UIConstants.UILoadIndicator + "LogOut"));
        Assert.False(game.CanTap("btnPlay2"));
        // The running push carries 25, so the 26 needs another one before the logout may end. The
        // second call to DoLogOut must not disturb this.
        CurrencyManager.SetGem(26);
        APIServerManager.Instance.DoLogOut();

        game.WaitUntil(static () => DataLoginUtils.SyncUserId == 0);
        game.ClearMap();
        Assert.Equal(26, CurrencyManager.GetGem());
    }

    [Fact]
    public void A_server_that_never_answers_is_given_up()
    {
        game.Server.Troubles[Pushes] = new() { Delay = TimeSpan.FromSeconds(60) };
        CurrencyManager.SetGem(25);
        APIServerManager.Instance.DoLogOut();
        // Runs in steps of .1 so the long wait passes quickly. The limit of 1000 frames makes the
        // test fail rather than hang.
        for (int frame = 0; !IsOpen(UIConstants.UIMsgBox); frame++)
        {
            Assert.True(frame < 1000);
            game.Stage.Frame(.1);
        }
        Assert.Equal(25, CurrencyManager.GetGem());
    }

    [Fact]
    public void A_Connect_leaves_the_devices_own_account_with_the_latest_changes()
    {
        CurrencyManager.SetGem(25);
        APIServerManager.Instance.LoginSocial();
        game.Run(1);
        // Without the preference files the 25 gems can come only from the server, which shows that
        // Connect had pushed them before it left the account.
        game.Restart(killed: true, whileClosed: () => Array.ForEach(Directory.GetFiles(game.DataFolder, "preferences.json*"), File.Delete));
        game.ClearMap();
        Assert.Equal(25, CurrencyManager.GetGem());
    }

    [Fact]
    public void The_map_opens_the_newest_hotel_of_the_save_that_comes_back()
    {
        LogOutAndReturn();
        // Six levels are won in hotel 2, so the map must stand there with level 7 next.
        Assert.Equal((2, 7), (GamePlayManager.currentHotel, UIMap.Instance!.nextLevelId));
    }

    [Fact]
    public void A_gift_whose_reply_was_lost_is_still_granted_after_a_logout()
    {
        game.Server.SendMail(DataLoginUtils.SyncUserId, new(MailType.Gift, "", "", "") { Gift = """[{"type":1,"number":5}]""" });
        game.Restart();
        game.ClearMap();
        game.Tap("btnEmail");
        // The claim reaches the server but its reply is cut, so the server counts the gift as
        // claimed while the game has not granted it.
        game.Server.Troubles["/api/email_user_claim_gift"] = new() { CutAfter = 1 };
        game.Tap("UIEmail/btnClaim");
        game.Server.Troubles["/api/email_user_claim_gift"] = null;
        game.WaitUntil(InternetManager.isNetVerified);
        LogOutAndReturn();
        // The 10 gems of the start and the 5 of the gift, granted once.
        Assert.Equal(15, CurrencyManager.GetGem());
    }

    [Fact]
    public void A_gift_that_is_answered_after_the_logout_belongs_to_the_account_that_claimed_it()
    {
        int player = DataLoginUtils.SyncUserId;
        bool granted = false;
        APIExtensions.SendPostAPI(new APIUserClaimGift(1) { Gift = [new(RewardType.Gem, 5)] }, _ => granted = true, null);
        // Takes the account away while the claim is under way, so its answer meets another id than
        // the one that sent it.
        DataLoginUtils.SyncUserId = 0;
        game.WaitForRequests();
        game.Frame();
        Assert.False(granted);
        DataLoginUtils.SyncUserId = player;
    }

    /// <summary>The player's other device has pushed meanwhile.</summary>
    [Fact]
    public void A_logout_from_the_question_about_two_devices_pushes_nothing_and_asks_first()
    {
        game.Server.Troubles[Pushes] = new() { Body = """{"status":"1","data":{"show_choice_popup":1,"all_data":"{}"}}"""u8.ToArray() };
        CurrencyManager.SetGem(25);
        game.Tap("UIMsgBox/btnNo");
        // Pushes work again from here. If the logout sent one, the server would take the 25 gems
        // and the 10 expected at the end would not come back.
        game.Server.Troubles[Pushes] = null;
        game.Tap("UIMsgBox/btnYes");
        game.Run(5);
        Assert.Equal(25, CurrencyManager.GetGem());

        // The first No answers the question about the devices with a logout, the second gives up
        // the unsent changes.
        game.Tap("UIMsgBox/btnNo");
        game.Tap("UIMsgBox/btnNo");
        game.ClearMap();
        Assert.Equal(10, CurrencyManager.GetGem());
    }
}
