/*
 * Checks how data about players is fetched, kept and reused, with a small local server that gives
 * one prepared answer and records the requests. Each test points the stage's HTTP at that server,
 * makes its calls and runs frames until the answer has been handled. The number and the text of
 * the recorded requests then show what was really asked for. The loaded counter follows the
 * MemberDataLoaded event and serves as the signal that a fetch is over.
 */
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Tests;

public sealed class UserResourceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly Stage stage;
    int loaded;

    public UserResourceTests()
    {
        stage = new Stage(new StageOptions { DataFolder = folder });
        EventManager.Subscribe<MemberDataLoaded>(null, _ => loaded++);
    }

    public void Dispose()
    {
        stage.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The body must be ASCII, because its length in characters is sent as the length in bytes.
    /// </summary>
    static string Answer(string body) => $"HTTP/1.1 200 OK\r\nContent-Length: {body.Length}\r\n\r\n{body}";

    [Fact]
    public void Unknown_players_are_asked_for_once_and_one_request_at_a_time()
    {
        // Player 5 comes as an object and player 9 as a string that holds JSON; both forms must be
        // read. Player 7 is absent, so it stays unknown.
        using var server = new OneAnswer(Answer("""{"status":"0","data":{"5":{"id":5,"name":"Ada"},"9":"{\"id\":9,\"name\":\"Bo\"}"}}"""));
        stage.Http.LocalServer = server.Address;
        var users = UserResourceManager.Instance;
        users.FetchListMemberIds([5, 5]);
        // This call has to wait for the first request. By then that answer has also brought 9, so
        // the second request asks for [7] alone.
        users.FetchListMemberIds([9, 7]);
        stage.RunUntil(() => loaded == 2);
        Assert.Equal(["Ada", "Bo"], UserResourceManager.GetDictMemberData().Values.Select(m => m.name));
        Assert.Equal(2, server.Requests.Count);
        Assert.StartsWith("POST /api/user_info_get_list ", server.Requests[0]);
        Assert.EndsWith("&user_ids=%5B5%5D", server.Requests[0]);
        Assert.EndsWith("&user_ids=%5B7%5D", server.Requests[1]);

        users.FetchListMemberIds([5, 9]);
        users.FetchListMemberIds([]);
        // Two more calls raise the event just once more, from 2 to 3, and send no request: 5 and 9
        // are known, and an empty list asks for nobody.
        Assert.Equal((3, 2), (loaded, server.Requests.Count));
    }

    [Fact]
    public void A_row_that_is_drawn_after_every_answer_does_not_ask_for_an_unknown_player_for_ever()
    {
        using var server = new OneAnswer(Answer("""{"status":"0","data":{}}"""));
        stage.Http.LocalServer = server.Address;
        // Stands for the row that is drawn again: each answer leads to another search for player
        // 5, whom the answer does not contain. Without a memory of failed searches this would go
        // round without end.
        EventManager.Subscribe<MemberDataLoaded>(null, _ => UserResourceManager.Instance.FindMember(5));
        UserResourceManager.Instance.FindMember(5);
        stage.RunUntil(() => loaded > 0 && !stage.Http.IsBusy);
        Assert.Single(server.Requests);
    }

    [Fact]
    public void A_picture_by_address_comes_once_and_then_from_the_file()
    {
        using var server = new OneAnswer(Answer("<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"8\" height=\"4\"/>"));
        stage.Http.LocalServer = server.Address;
        Sprite? got = null;
        UserResourceManager.Instance.GetMemberAvatar(-1, "/me.svg", s => got = s);
        stage.RunUntil(() => got != null);
        Assert.Equal(new Vector2(8, 4), got!.Size);

        // With the cache in memory emptied, the picture has to come from the file, as the single
        // request confirms.
        UserResourceManager.Instance.ClearAvatarCache();
        UserResourceManager.Instance.GetMemberAvatar(-1, "/me.svg", s => Assert.Equal(8, s!.Size.X));
        Assert.Single(server.Requests);
    }

    [Theory]
    [InlineData("0", false, "Ada")]
    [InlineData("0", true, "")]
    [InlineData("1", false, "")]
    public void A_name_chosen_without_a_network_is_sent_once_for_its_own_account(string status, bool loggedOut, string known)
    {
        using var server = new OneAnswer(Answer($$"""{"status":"{{status}}"}"""));
        stage.Http.LocalServer = server.Address;
        PlayerPrefsManager.SetString("name_cache", """{"name":"Ada","avatarIndex":3}""");
        GameUtils.CheckChangeNameDisconnect();
        // The second call comes before the answer to the first and must not send the name again.
        GameUtils.CheckChangeNameDisconnect();
        // The logout happens while the answer is on its way, so the confirmed name must not be
        // given to whoever plays next.
        if (loggedOut) GameUtils.DeleteKeyCacheChangeName();
        stage.RunUntil(() => server.Requests.Count > 0);
        int frames = 0;
        // The frames are counted only while the name is as expected, and the wait ends at the 22nd
        // such check. That leaves time for a second request or a late change of name to show up.
        stage.RunUntil(() => DataLoginUtils.SyncFullName == known && frames++ > 20);

        Assert.Single(server.Requests);
        Assert.Equal(known, DataLoginUtils.SyncFullName);
        Assert.Equal(known == "", GameUtils.NeedChangeName());
        // A refused name (status "1") stays stored for another attempt. It is gone after a
        // success, and after the logout that deleted it.
        Assert.Equal(status == "1", DataUtils.HasKey("name_cache"));
    }
}
