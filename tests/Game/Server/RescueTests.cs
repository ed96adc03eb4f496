/*
 * Checks that progress, account and name survive lost files, lost replies, refusals and odd data.
 * Most tests put a Trouble on one address, let the player act, then lift it and look at the state
 * after further play or a restart. Force sets, mails by which the server sets values in the save,
 * are given as a fixed reply, so the server goes on listing them however often they have been
 * applied.
 */
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>What keeps the player's progress when files or servers misbehave.</summary>
public sealed class RescueTests
{
    /// <summary>
    /// The gift is JSON inside a JSON string, hence the escaped quotes. It sets the gems to 7.
    /// </summary>
    static readonly LocalServices.Trouble forceSetOfSevenGems = new()
    {
        Body = """{"status":"0","data":[{"id":1,"email_type":4,"gift":"{\"reward\":[{\"type\":1,\"number\":7}]}"}]}"""u8.ToArray(),
    };

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void A_player_whose_save_files_are_gone_gets_the_servers_copy(int hotel, int won)
    {
        using var game = new WholeGame(new() { Hotel = hotel, Won = won });
        game.ClearMap();
        // The files are deleted while the game is closed, so a running game can neither hold the
        // save in memory nor write it again.
        game.Restart(whileClosed: () => Array.ForEach(Directory.GetFiles(game.DataFolder, "preferences.json*"), File.Delete));
        game.ClearMap();
        Assert.Equal(won, DataManager.Get().GetHotelLevel(hotel));
    }

    /// <summary>
    /// The server has connected the account but the game does not know it. Waiting, trying again
    /// and restarting must all end in the same state.
    /// </summary>
    [Theory]
    [InlineData("waits")]
    [InlineData("connects again")]
    [InlineData("restarts")]
    public void A_first_Connect_whose_reply_is_lost_keeps_the_account_and_pays_once(string player)
    {
        const string SocialLogin = "/api/user_login_by_cloud_username";
        using var game = new WholeGame(new() { Won = 2, Gems = 0 });
        game.ClearMap();
        int user = DataLoginUtils.SyncUserId;
        game.Server.Troubles[SocialLogin] = new() { CutAfter = 1 };
        APIServerManager.Instance.LoginSocial();
        game.Type("inputLoginName", "Ada");
        game.Tap("btnSignIn");
        game.Run(1);
        game.Server.Troubles[SocialLogin] = null;

        if (player == "connects again") APIServerManager.Instance.LoginSocial();
        if (player == "restarts") game.Restart(killed: true);
        // Collects the reward before the restart, so the values below are those that were saved.
        game.TakeRewards();
        game.Restart();
        game.ClearMap();
        // Starting from 0 gems, 20 is the reward paid a single time. The same user id shows that
        // no other account took the place of the first.
        Assert.Equal((user, 1, "Ada", 20),
            (DataLoginUtils.SyncUserId, DataLoginUtils.SyncLoginType, DataLoginUtils.SyncFullName, CurrencyManager.GetGem()));
    }

    [Fact]
    public void A_Connect_that_is_cancelled_before_the_login_keeps_the_account()
    {
        using var game = new WholeGame(new() { Won = 7 });
        game.ClearMap();
        int user = DataLoginUtils.SyncUserId;
        // Keeps the login after the logout from succeeding, so the player opens and cancels
        // Connect while no account is loaded.
        game.Server.Troubles["/api/user_login"] = new() { Status = 500 };
        APIServerManager.Instance.DoLogOut();
        game.ClearMap();
        APIServerManager.Instance.LoginSocial();
        game.Tap("btnSignInCancel");
        game.Server.Troubles["/api/user_login"] = null;
        // Gives the game time to log in again by itself after the cancelled Connect.
        game.Run(20);
        Assert.Equal((user, 7), (DataLoginUtils.SyncUserId, DataManager.Get().GetHotelLevel(1)));
    }

    [Fact]
    public void A_name_that_the_server_refuses_is_kept_and_sent_again()
    {
        const string Profiles = "/api/user_change_profile";
        using var game = new WholeGame(new() { Won = 2 });
        game.ClearMap();
        UIUserProfile.OpenIfUnnamed();
        game.Server.Troubles[Profiles] = new() { Body = """{"status":"1"}"""u8.ToArray() };
        game.Type("inputName", "Grace");
        game.Tap("UIUserProfile/btnOke");
        // The refusal is not shown to the player: the name counts at once and the popup closes.
        Assert.Equal(("Grace", true), (DataLoginUtils.SyncFullName, PopupManager.Instance.IsNoActivePopup()));

        game.Server.Troubles[Profiles] = null;
        game.Restart();
        game.ClearMap();
        // After the restart the name has been sent again, and nothing remains marked as unsent.
        Assert.Equal(("Grace", false), (DataLoginUtils.SyncFullName, GameUtils.HasUnsentProfile()));
    }

    /// <summary>
    /// The first text parses to no list at all, the second to a list whose only entry is null.
    /// Neither may stop the start or the next win.
    /// </summary>
    [Theory]
    [InlineData("null")]
    [InlineData("[null]")]
    public void Null_in_place_of_a_saved_list_counts_as_an_empty_one(string text)
    {
        using var game = new WholeGame(new() { Won = 2 });
        game.ClearMap();
        foreach (string key in new[] { "FORCE_CATE", "open_claims" }) PlayerPrefsManager.SetString(key, text);
        game.Restart();
        game.ClearMap();
        // Winning a level after the restart shows that the game is still playable: the 2 levels
        // become 3.
        game.WinLevel();
        Assert.Equal(3, DataManager.Get().GetHotelLevel(1));
    }

    [Fact]
    public void A_silent_force_set_that_the_server_keeps_listing_is_applied_once()
    {
        using var game = new WholeGame(new() { Won = 2 });
        // Set before the map is cleared, so the mail is there from the start and is listed at each
        // fetch.
        game.Server.Troubles["/api/email"] = forceSetOfSevenGems;
        game.ClearMap();
        Assert.Equal(7, CurrencyManager.GetGem());
    }

    [Fact]
    public void A_silent_force_set_waits_until_a_save_is_chosen()
    {
        using var game = new WholeGame(new() { Won = 2 });
        game.ClearMap();
        // Makes the next push answer that the player must choose between two saves.
        game.Server.Troubles["/api/user_sync_data"] = new()
        {
            Body = """{"status":"1","data":{"show_choice_popup":1,"all_data":"{}"}}"""u8.ToArray(),
        };
        // The change triggers the push and so the question.
        CurrencyManager.SetGem(1);
        game.WaitFor<MsgBoxController>();
        game.Server.Troubles["/api/user_sync_data"] = null;
        game.Server.Troubles["/api/email"] = forceSetOfSevenGems;
        // The mail is fetched while the question is open. It must wait, since the save it would
        // change may be about to be replaced.
        EmailManager.FetchNewEmailData();
        game.Run(3);

        game.Tap("UIMsgBox/btnYes");
        game.Tap("localData/btnChoose");
        // Play goes on with the chosen save, and by the return to the map the mail has set its
        // gems from 1 to 7.
        game.WinLevel();
        game.ClearMap();
        Assert.Equal(7, CurrencyManager.GetGem());
    }
}
