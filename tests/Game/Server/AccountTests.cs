/*
 * Runs the real login and sync of the game against a local server, with one player who moves
 * between devices. Play ends the running stage, starts the game on a named device and logs in; a
 * later Play with the same name finds that device's save again. Tests then advance frames until
 * IsSynced holds or a popup opens, and compare Level with what should have come through. Entries
 * in server.Troubles replace the server's answers for a path until they are set to null. Stage and
 * game state are shared through statics, so one device runs at a time.
 */
using System.Text;
using Lobbyhop.LocalServices;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Tests;

/// <summary>One player on two devices, and the server between them.</summary>
public sealed class AccountTests : IDisposable
{
    /// <summary>
    /// The server keeps its data here and each device in a subfolder of its own, so both outlive a
    /// restart within one test.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    LocalServer server;
    /// <summary>
    /// Empty until the first Play or Start, which each test has to call before it uses a helper or
    /// ends.
    /// </summary>
    Stage stage = null!;

    public AccountTests() => server = new(new() { DataFolder = folder });

    public void Dispose()
    {
        // The stage goes before the server it talks to, and the folder last, when neither is using
        // it any more.
        stage.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    LocalLogin Start(string device)
    {
        var network = new LocalLogin(server.LoginKey);
        stage = new Stage(new StageOptions { DataFolder = Path.Combine(folder, device), SocialLogin = network });
        stage.Http.LocalServer = server.Address;
        TableManager.Instance.Init();
        return network;
    }

    /// <summary>Starts the game on a device, with somebody whom a social network knows.</summary>
    void Play(string device, int levelsWon = -1)
    {
        // Ends the device that ran before; on the first call there is none.
        stage?.Dispose();
        var network = Start(device);
        // The same person signs in on each device, which is how the server can tell that the games
        // belong together.
        network.SignInAs("Ada", "");
        DataLoginUtils.SyncLoginType = 1;
        DataLoginUtils.SocialId = network.User!.Id;
        // The default of -1 leaves the device's own save as it is, while 0 writes a level of 0.
        // The level is set before the login, so the login already compares it with the server's.
        if (levelsWon >= 0) DataManager.Get().GetDataHotel(1).Level = levelsWon;
        APIServerManager.Instance.DoLogin();
    }

    static int Level => DataManager.Get().GetHotelLevel(1);
    /// <summary>
    /// All four must hold: a user is known, no full push is pending, no change waits to be sent,
    /// and a sync has taken place.
    /// </summary>
    static bool IsSynced => DataLoginUtils.SyncUserId != 0 && DataLoginUtils.SyncAllDatas == 0
        && !DataSyncUtils.IsNeedSync() && DataLoginUtils.SyncLastTime != "";

    T Popup<T>(string name) where T : UIPopup
    {
        stage.PlayUntil(() => PopupManager.Instance.IsActivePopup(name));
        return (T)PopupManager.Instance.GetActivePopup(name)!;
    }

    [Fact]
    public void The_further_game_follows_the_player()
    {
        Play("phone", levelsWon: 5);
        stage.PlayUntil(() => IsSynced);
        Play("desk");
        Popup<UIChooseDataAuto>(UIConstants.UIChooseDataAuto).btnOk.Click();
        Assert.Equal(5, Level);
        stage.PlayUntil(() => IsSynced);

        // The phone still has its own save and is now ahead of the server's 5, so it pushes its 9
        // without asking.
        Play("phone", levelsWon: 9);
        stage.PlayUntil(() => IsSynced);
        Assert.True(PopupManager.Instance.IsNoActivePopup());
        Play("desk");
        Popup<UIChooseDataAuto>(UIConstants.UIChooseDataAuto).btnOk.Click();
        Assert.Equal(9, Level);
    }

    [Theory]
    [InlineData(true, 8)]
    [InlineData(false, 6)]
    public void Who_plays_on_two_devices_chooses(bool takesServer, int level)
    {
        Play("phone", levelsWon: 5);
        stage.PlayUntil(() => IsSynced);
        // Puts level 8 on the server while the phone runs. The phone then changes its own level to
        // 6, so neither side is simply the newer one and the player is asked.
        PushFromElsewhere("""{"hot_1_i":{"ch":"{\"lvl\":8,\"unlock\":1}"}}""");
        DataManager.Get().GetDataHotel(1).Level = 6;

        Popup<MsgBoxController>(UIConstants.UIMsgBox).btnYes.Click();
        var choice = Popup<UIChooseData>(UIConstants.UIChooseData);
        // The device shown is desk, the device_name of the client_info, and not the device_id,
        // which is other.
        Assert.Equal(("8", "desk", "6"),
            (choice.serverData.txtLevel.Text, choice.serverData.txtDevice.Text, choice.localData.txtLevel.Text));
        (takesServer ? choice.serverData : choice.localData).btnChoose!.Click();
        Assert.Equal(level, Level);
        stage.PlayUntil(() => IsSynced);
        // A third device shows that the choice reached the server as well as the phone.
        Play("other");
        Popup<UIChooseDataAuto>(UIConstants.UIChooseDataAuto).btnOk.Click();
        Assert.Equal(level, Level);
    }

    [Theory]
    [InlineData("user_sync_data", """{"status":"1","data":{"show_choice_popup":1,"all_data":"{broken"}}""")]
    [InlineData("user_login", """{"status":"0","data":{"user_id":1,"show_choice_popup":1,"all_data":"{broken"}}""")]
    [InlineData("user_login", """{"status":"0","data":{"user_id":1,"need_pull":1,"all_data":"{broken"}}""")]
    public void Choosing_a_save_that_cannot_be_read_changes_neither_side(string protocol, string reply)
    {
        Play("phone", levelsWon: 5);
        stage.PlayUntil(() => IsSynced);
        // Stands in for the server's answer on this path: the reply is valid JSON, but the save
        // inside it is not.
        server.Troubles[$"/api/{protocol}"] = new() { Body = Encoding.UTF8.GetBytes(reply) };
        Play("phone", levelsWon: 2);
        // A conflict found by a sync is announced in a message box first; one found by a login
        // goes straight to the choice.
        if (protocol == "user_sync_data") Popup<MsgBoxController>(UIConstants.UIMsgBox).btnYes.Click();
        var choice = Popup<UIChooseData>(UIConstants.UIChooseData);
        // The server answers normally again before the choice is made, so a faulty push from here
        // on would be accepted and would show up on the desk.
        server.Troubles[$"/api/{protocol}"] = null;
        choice.serverData.btnChoose!.Click();
        Wait(10);
        Assert.Equal(2, Level);
        Assert.Equal(I18nExtension.GetTextI18n("server_save_unreadable"), Popup<MsgBoxController>(UIConstants.UIMsgBox).txtMessage.Text);
        Assert.All(LoggedErrors.Take(), static error => Assert.Contains("JsonReaderException", error));

        // The desk is offered 5, so the phone's 2 has not overwritten the server's save.
        Play("desk");
        Popup<UIChooseDataAuto>(UIConstants.UIChooseDataAuto).btnOk.Click();
        Assert.Equal(5, Level);
    }

    /// <summary>Each request is answered within its frame, however slow the machine is.</summary>
    void Wait(int seconds)
    {
        // Ten frames of .1 make a second, so Wait(4) runs 40 frames. Waiting for the network
        // before each frame keeps the number of game ticks the same on a slow machine.
        for (int frame = 0; frame < seconds * 10; frame++)
        {
            SpinWait.SpinUntil(() => !stage.Http.IsBusy);
            stage.Frame(.1);
        }
    }

    void PushFromElsewhere(string data)
    {
        bool done = false;
        var fields = new Dictionary<string, string>
        {
            ["device_id"] = "other",
            ["user_id"] = $"{DataLoginUtils.SyncUserId}",
            ["is_force_update"] = "1",
            ["login_type"] = "1",
            ["username"] = DataLoginUtils.SocialId,
            ["token"] = DataLoginUtils.SocialToken,
            ["data_sync"] = data,
            ["client_info"] = """{"device_name":"desk"}""",
        };
        // The push is sent from the login's callback, as it may go out only after the login has
        // been answered. Any status but 0 leaves done false, and the wait below does not end in
        // success.
        stage.Http.Post("/api/user_login_by_cloud_username", fields, _ =>
            stage.Http.Post("/api/user_sync_data", fields, reply => done = (string?)JObject.Parse(reply.Text)["status"] == "0"));
        stage.PlayUntil(() => done);
    }

    [Fact]
    public void A_connected_player_is_logged_in_again_although_each_run_has_a_new_key()
    {
        Play("phone", levelsWon: 5);
        stage.PlayUntil(() => IsSynced);
        int user = DataLoginUtils.SyncUserId;
        stage.Quit();
        stage.Dispose();
        server.Dispose();

        // The same folder gives the new server the old accounts, while its login key is a new one.
        server = new(new() { DataFolder = folder });
        // Start instead of Play, since Play would sign in and set the login type and social id
        // again. Here they must come from the phone's own save.
        Start("phone");
        APILoginResult? login = null;
        // Subscribed before the login, so that its result cannot be missed.
        EventManager.Subscribe<ServerLoginEvent>(null, e => login = e.result);
        APIServerManager.Instance.DoLogin();
        stage.PlayUntil(() => login != null);
        Assert.Equal((user, 0, 0), (login!.userId, login.firstLoginCloud, login.showChoicePopup));
    }

    [Fact]
    public void A_login_that_names_no_user_has_failed_and_is_tried_again()
    {
        // The answer reports success but carries no user. The path /api covers the calls below it,
        // not one protocol alone.
        server.Troubles["/api"] = new() { Body = """{"status":"0"}"""u8.ToArray() };
        Play("phone", levelsWon: 3);
        int unusable = 0;
        EventManager.Subscribe<ServerLoginEvent>(null, login => unusable += login.result == null ? 1 : 0);
        DataLoginUtils.SyncUserId = 77;
        APIServerManager.Instance.DoLogin();
        stage.PlayUntil(() => stage.Clock.RealSeconds > 3 && !stage.Http.IsBusy);
        // The id set above must survive the reply, and listeners get one event without a result.
        Assert.Equal((77, 1), (DataLoginUtils.SyncUserId, unusable));
        server.Troubles["/api"] = null;
        // No login is called for here, so the sync can come about only if the game tries again by
        // itself.
        stage.PlayUntil(() => IsSynced);
    }

    [Fact]
    public void Nothing_is_lost_while_the_server_is_away()
    {
        server.Troubles["/api"] = Trouble.Offline;
        Play("phone", levelsWon: 3);
        stage.PlayUntil(() => stage.Clock.RealSeconds > 3);
        server.Troubles["/api"] = null;
        stage.PlayUntil(() => IsSynced);
        server.Troubles["/api"] = new() { Status = 500, Body = "sorry"u8.ToArray() };
        DataManager.Get().GetDataHotel(1).Level = 4;
        // The push refused with status 500 turns into a pending full push, so the level is sent
        // once the server recovers.
        stage.PlayUntil(() => DataLoginUtils.SyncAllDatas == 1);
        server.Troubles["/api"] = null;
        stage.PlayUntil(() => IsSynced);

        Play("desk", levelsWon: 0);
        Popup<UIChooseDataAuto>(UIConstants.UIChooseDataAuto).btnOk.Click();
        Assert.Equal(4, Level);
    }

    [Theory]
    [InlineData("""{"status":"1"}""", 200)]
    [InlineData("<html>", 200)]
    [InlineData("sorry", 500)]
    public void A_push_that_is_not_accepted_waits_for_the_next_tick(string body, int status)
    {
        Play("phone", levelsWon: 3);
        stage.PlayUntil(() => IsSynced);
        // Offline before the level changes, so the real server cannot take the push before the
        // other one steps in.
        server.Troubles["/api"] = Trouble.Offline;
        DataManager.Get().GetDataHotel(1).Level = 4;
        Wait(4);

        using var other = new OneAnswer($"HTTP/1.1 {status} X\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n{body}");
        stage.Http.LocalServer = other.Address;
        Wait(30);
        // In 30 seconds a push every 3 seconds makes about 10. More would mean retries between
        // ticks, and far fewer that a refusal stopped the pushing.
        Assert.InRange(other.Requests.Count(static request => request.StartsWith("POST /api/user_sync_data")), 8, 10);
        LoggedErrors.Take();
    }

    [Fact]
    public void A_tick_without_internet_asks_for_a_full_push()
    {
        Play("phone", levelsWon: 3);
        stage.PlayUntil(() => IsSynced);
        InternetManager.Instance.Offline = true;
        // Four seconds are long enough for a tick to come round. If no push were waiting, TakePush
        // would give null and the check would fail.
        Wait(4);
        Assert.True(DataSyncUtils.TakePush()?.IsFull);
    }

    [Fact]
    public void A_login_reply_that_was_under_way_at_the_logout_is_ignored()
    {
        Play("phone", levelsWon: 3);
        stage.PlayUntil(() => IsSynced);
        int user = DataLoginUtils.SyncUserId;
        APIServerManager.Instance.DoLogin();
        // The reply has arrived, but no frame has run to handle it, so the logout comes in
        // between.
        SpinWait.SpinUntil(() => !stage.Http.IsBusy);
        // Keeps the login after the logout from getting an id, so an id other than 0 could come
        // only from the old reply.
        server.Troubles["/api/user_login"] = Trouble.Offline;
        APIServerManager.Instance.DoLogOut();
        Wait(4);
        Assert.Equal((0, 0), (DataLoginUtils.SyncUserId, DataLoginUtils.SyncLoginType));

        server.Troubles["/api/user_login"] = null;
        Play("desk");
        Popup<UIChooseDataAuto>(UIConstants.UIChooseDataAuto).btnOk.Click();
        Assert.Equal((user, 3), (DataLoginUtils.SyncUserId, Level));
    }

    [Fact]
    public void Logging_out_begins_a_game_of_its_own_and_logging_in_brings_the_old_one_back()
    {
        Play("phone", levelsWon: 3);
        stage.PlayUntil(() => IsSynced);
        int user = DataLoginUtils.SyncUserId;
        APIServerManager.Instance.DoLogOut();
        // The new game starts at once, before the server has answered; its own user id comes with
        // the next sync.
        Assert.Equal((0, 0), (Level, DataLoginUtils.SyncUserId));
        stage.PlayUntil(() => IsSynced);
        Assert.NotEqual(user, DataLoginUtils.SyncUserId);

        Play("phone");
        Popup<UIChooseDataAuto>(UIConstants.UIChooseDataAuto).btnOk.Click();
        Assert.Equal((user, 3), (DataLoginUtils.SyncUserId, Level));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_that_the_server_brings_late_takes_the_place_of_the_new_one_on_screen(bool whileLoadingPopupFades)
    {
        Play("phone", levelsWon: 0);
        stage.PlayUntil(() => IsSynced);
        GamePlay.GamePlayDataManager.Instance.GetGeneralData();
        stage.Layouts.Make("Level/World", stage.Lasting);
        APIServerManager.Instance.DoLogOut();
        // Gives the logged-out game 7 levels on the server, which a later login without a social
        // account has to bring back.
        DataManager.Get().GetDataHotel(1).Level = 7;
        stage.PlayUntil(() => IsSynced);

        // With logins cut off, the second logout leaves a new game on the map, whose next level is
        // 1.
        server.Troubles["/api/user_login"] = Trouble.Offline;
        APIServerManager.Instance.DoLogOut();
        stage.PlayUntil(() => DataLoginUtils.SyncUserId == 0);
        // One case goes on as soon as the map is there, even with a popup still open; the other
        // waits until none is left.
        stage.PlayUntil(() => GameUtils.InSceneMap() && !stage.Scenes.IsLoading && UIMap.Instance != null
            && (whileLoadingPopupFades || PopupManager.Instance.IsNoActivePopup()));
        Assert.Equal(1, UIMap.Instance!.nextLevelId);
        server.Troubles["/api/user_login"] = null;
        APIServerManager.Instance.DoLogin();
        // The reply is in before the next frame runs. The map must then show the returned game,
        // with 7 levels won and 8 next.
        SpinWait.SpinUntil(() => !stage.Http.IsBusy);
        stage.PlayUntil(() => UIMap.Instance?.nextLevelId == 8);
    }
}
