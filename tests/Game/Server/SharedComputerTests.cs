/*
 * Plays the whole game against a local server and checks which save survives when a guest and an
 * account take turns on one computer. The constructor signs Ada in, so a test starts from her
 * account and calls SignOut to hand over to a guest. The test then changes the guest's level, gems
 * or name, signs Ada in again and answers the dialog that comes: UIChooseData offers two saves,
 * UIChooseDataAuto has just an OK to press. SyncUserId and Save, read after each change of player,
 * show who got what.
 */
using System.Text;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>Ada signs in and out on a computer where a guest plays too. Each keeps what is theirs.</summary>
public sealed class SharedComputerTests : IDisposable
{
    const string Pushes = "/api/user_sync_data";

    readonly WholeGame game = new(new() { Won = 6, Gems = 10 });
    readonly int ada;

    /// <summary>Her new account takes over the game that was played here. The guest then begins anew.</summary>
    public SharedComputerTests()
    {
        game.ClearMap();
        SignIn();
        game.ClearMap();
        ada = DataLoginUtils.SyncUserId;
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Read anew at each call, so it belongs to whoever is signed in at that moment. A copy in a
    /// local keeps the old numbers for a later comparison.
    /// </summary>
    static (int Level, int Gems) Save => (DataManager.Get().GetHotelLevel(1), CurrencyManager.GetGem());

    /// <summary>
    /// Returns without waiting, because what follows differs from test to test: the map, one of the
    /// two dialogs, or nothing while the server is in trouble.
    /// </summary>
    void SignIn()
    {
        APIServerManager.Instance.LoginSocial();
        game.Type("inputLoginName", "Ada");
        game.Tap("btnSignIn");
    }

    void SignOut()
    {
        APIServerManager.Instance.DoLogOut();
        // The id must be neither Ada's nor 0. Stopping at 0 would let a test go on before the
        // guest has an id.
        game.WaitUntil(() => DataLoginUtils.SyncUserId != ada && DataLoginUtils.SyncUserId != 0);
        game.ClearMap();
    }

    void Choose(string card)
    {
        game.Tap($"{card}/btnChoose");
        game.ClearMap();
    }

    [Theory]
    [InlineData("serverData", 6)]
    [InlineData("localData", 9)]
    public void A_guest_who_got_further_replaces_the_save_of_an_account_only_by_choice(string card, int level)
    {
        SignOut();
        // The guest's 9 is ahead of Ada's 6, so the dialog with two cards must come. The
        // serverData card leaves her at 6, and localData gives her the 9.
        DataManager.Get().GetDataHotel(1).Level = 9;
        SignIn();
        game.WaitFor<UIChooseData>();
        // The question stays when the game is killed over it.
        game.Restart(killed: true);
        game.ClearUntil<UIChooseData>();
        Choose(card);
        Assert.Equal((ada, level), (DataLoginUtils.SyncUserId, Save.Level));
        // Whichever card was chosen, the guest still has level 9 afterwards: giving the save to
        // Ada does not take it from its owner.
        SignOut();
        Assert.Equal(9, Save.Level);
    }

    [Fact]
    public void A_guests_save_gives_way_only_when_the_server_has_all_of_it()
    {
        var hers = Save;
        SignOut();
        // The login itself still works; just the pushes fail. The guest's 3 gems cannot reach the
        // server, so no dialog may offer to replace them yet.
        game.Server.Troubles[Pushes] = Trouble.Offline;
        CurrencyManager.SetGem(3);
        SignIn();
        game.Run(8);
        Assert.Empty(game.Popups);

        game.Server.Troubles[Pushes] = null;
        game.WaitFor<UIChooseDataAuto>();
        game.Tap("btnOk");
        game.ClearMap();
        Assert.Equal(hers, Save);
        SignOut();
        // Level 0 and 3 gems are the guest's save as it was before Ada signed in, which shows that
        // it was kept and not merged into hers.
        Assert.Equal((0, 3), Save);
    }

    /// <summary>Something in it may be unreadable, and then it is refused again and again.</summary>
    [Theory]
    [InlineData(500, "sorry")]
    [InlineData(200, """{"status":"1"}""")]
    public void A_guest_whose_save_the_server_refuses_can_sign_in_and_chooses(int status, string body)
    {
        SignOut();
        // The rows refuse in two ways: an HTTP error with a body that is no JSON, and a successful
        // response whose own status is "1". Unlike an offline server, which keeps the login
        // waiting, both must lead to the question.
        game.Server.Troubles[Pushes] = new() { Status = status, Body = Encoding.UTF8.GetBytes(body) };
        CurrencyManager.SetGem(3);
        UIUserProfile.OpenIfUnnamed();
        game.Tap("UIUserProfile/btnLogin");
        game.Type("inputLoginName", "Ada");
        game.Tap("btnSignIn");
        game.WaitFor<UIChooseData>();
        Choose("serverData");
        Assert.Equal(ada, DataLoginUtils.SyncUserId);
    }

    [Fact]
    public void Until_the_choice_the_server_hears_of_a_guests_save_as_the_guests()
    {
        SignOut();
        // Older changes have to be sent before the server is replaced below, or their pushes could
        // upset the count of two.
        game.WaitUntil(static () => !DataSyncUtils.HasUnsent);
        // Built before SignIn, while SyncUserId is still the guest's.
        string guest = $"user_id={DataLoginUtils.SyncUserId}&username={DataLoginUtils.GetDeviceID()}&login_type=0&";
        // With three dollar signs only triple braces insert a value, so the double braces that end
        // the JSON stay as they are. The text must stay ASCII, since its length in characters is
        // sent as the length in bytes.
        string reply = $$$"""{"status":"0","data":{"user_id":{{{ada}}},"show_choice_popup":1,"all_data":"{}"}}""";
        using var server = new OneAnswer($"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {reply.Length}\r\n\r\n{reply}");
        game.Stage.Http.LocalServer = server.Address;
        SignIn();
        game.WaitFor<UIChooseData>();
        // A change while the question is open gives the game something to push before any card is
        // chosen.
        CurrencyManager.SetGem(3);
        game.Tap("serverData/btnChoose");
        var pushes = server.Requests.FindAll(static r => r.Contains("user_sync_data") && r.Contains("is_force_update=0"));
        Assert.Equal(2, pushes.Count);
        Assert.All(pushes, push => Assert.Contains(guest, push));
    }

    [Fact]
    public void A_guests_name_that_the_server_confirms_late_does_not_go_to_the_account_that_has_opened()
    {
        SignOut();
        UIUserProfile.OpenIfUnnamed();
        SignIn();
        var choice = game.WaitFor<UIChooseDataAuto>();
        var profile = game.Stage.Find<UIUserProfile>()!;
        profile.inputName.Text = "Grace";
        // The name is confirmed and the account opened with no frame between the clicks, so the
        // server's answer to the name arrives when Ada is already the player.
        profile.btnOke.Click();
        choice.btnOk.Click();
        game.ClearMap();
        Assert.Equal(("Ada", false), (DataLoginUtils.SyncFullName, GameUtils.HasUnsentProfile()));
        SignOut();
        Assert.Equal("Grace", DataLoginUtils.SyncFullName);
    }

    /// <summary>The server did not answer after the logout, so no account has this game.</summary>
    [Fact]
    public void A_game_that_was_played_before_the_first_login_gives_way_only_by_choice()
    {
        SignOut();
        SignIn();
        game.ClearMap();
        game.Server.Troubles["/api/user_login"] = Trouble.Offline;
        // SignOut would not return here: it waits for a new id that is not 0, and the login that
        // would bring one is offline.
        APIServerManager.Instance.DoLogOut();
        game.ClearMap();
        // Level 4 is behind Ada's 6, yet the question must come: a game that no account holds is
        // not replaced silently, even when it is the lesser one.
        DataManager.Get().GetDataHotel(1).Level = 4;
        game.Server.Troubles["/api/user_login"] = null;
        game.WaitFor<UIChooseData>();
        Choose("localData");
        Assert.Equal(4, Save.Level);
    }

    [Fact]
    public void What_is_paid_but_not_delivered_waits_for_the_account_that_bought_it()
    {
        int gems = Save.Gems;
        // The purchase is paid, but its grant throws, so the gems are still owed. The error this
        // logs is expected and is taken away next.
        Buy(static () => throw new InvalidOperationException());
        LoggedErrors.Take();
        game.Store.NeedsApproval = true;
        Buy(static () => CurrencyManager.AddGem(1000), "lobbyhop.gems.170");
        SignOut();
        // The approval comes while the guest is playing. It must not give the guest anything,
        // which the 0 gems after the restart confirm.
        game.Store.AnswerDeferred(approved: true);
        game.Restart();
        game.ClearMap();
        int guests = Save.Gems;
        Buy(static () => CurrencyManager.AddGem(80));
        Assert.Equal((0, 80), (guests, Save.Gems));

        SignIn();
        game.WaitFor<UIChooseDataAuto>();
        game.Tap("btnOk");
        game.ClearMap();
        // Both purchases arrive as the 80 gems of their reward list, 160 together. The callback of
        // the second would have given 1000, so the sum also shows that it was not used.
        Assert.Equal(gems + 160, Save.Gems);
    }

    void Buy(Action grant, string product = "lobbyhop.gems.80")
    {
        IAPManager.Instance.BuyProduct(product, grant, null, .99f, "", "", new([new(RewardType.Gem, 80)]));
        game.Tap("btnStoreBuy");
    }
}
