/*
 * Runs the local server against a temporary folder and talks to it over HTTP as the game does. One
 * group of tests damages, copies or blocks the database file and checks what the next server makes
 * of it; the other sends requests and checks accounts, names, mails, saves and refusals. Send
 * posts a form, Post also parses the reply, and LogIn and Push build on Post. Servers on the same
 * folder run one after another, so each has to live on what the last left on disk.
 */
using Lobbyhop.LocalServices;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Tests;

public sealed class LocalServerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    /// <summary>
    /// Without a proxy the requests go straight to the server's own address, whatever the machine's
    /// settings.
    /// </summary>
    readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false });

    /// <summary>
    /// Made in advance, because some tests put a database there before any server has run.
    /// </summary>
    public LocalServerTests() => Directory.CreateDirectory(Path.Combine(folder, "server"));

    public void Dispose()
    {
        client.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    string DatabaseFile => Path.Combine(folder, "server/server.db");

    /// <summary>
    /// Hands back the raw response, so tests can look at error codes as well. A field name given
    /// twice throws in ToDictionary.
    /// </summary>
    HttpResponseMessage Send(LocalServer server, string protocol, params (string Name, string Value)[] fields) =>
        client.Send(new(HttpMethod.Post, $"{server.Address}/api/{protocol}")
        {
            Content = new FormUrlEncodedContent(fields.ToDictionary()),
        });

    JObject Post(LocalServer server, string protocol, params (string, string)[] fields) =>
        Lobbyhop.LocalServices.Json.Read(new StreamReader(Send(server, protocol, fields).Content.ReadAsStream()).ReadToEnd());

    /// <summary>
    /// Uses the device's name as the user name too. On an empty database this creates the account,
    /// so tests need no separate registration.
    /// </summary>
    JToken LogIn(LocalServer server, string device) =>
        Post(server, "user_login_by_device_id", ("device_id", device), ("username", device))["data"]!;

    [Fact]
    public void A_request_for_an_unknown_protocol_is_logged()
    {
        using var server = new LocalServer(new());
        Assert.Equal(System.Net.HttpStatusCode.NotFound, Send(server, "wavee").StatusCode);
        Assert.Contains(LoggedErrors.Take(), line => line.Contains("wavee"));
    }

    /// <summary>
    /// From 0 the file loses its SQLite header. From 4096 the header stays intact and the damage
    /// lies further in, so the file still looks like a database at first.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4096)]
    public void A_damaged_database_is_put_aside_and_the_game_is_asked_for_its_save(int damagedFrom)
    {
        using (var first = new LocalServer(new() { DataFolder = folder })) LogIn(first, "phone");
        byte[] bytes = File.ReadAllBytes(DatabaseFile);
        bytes.AsSpan(damagedFrom).Fill((byte)'x');
        File.WriteAllBytes(DatabaseFile, bytes);

        using var server = new LocalServer(new() { DataFolder = folder });
        // The fresh database knows no save, so the reply asks the game to send its own.
        Assert.Equal(1, (int)LogIn(server, "phone")["need_force_push"]!);
        // The damaged file must be kept byte for byte.
        Assert.Equal(bytes, File.ReadAllBytes(DatabaseFile + ".damaged"));
        Assert.Contains(LoggedErrors.Take(), line => line.Contains("damaged"));
    }

    /// <summary>SQLite applies what the killed game has left beside its database also to the copy.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData("PRAGMA cache_size = 1; BEGIN; UPDATE saves SET text = 'half done'; CREATE TABLE big AS SELECT randomblob(100000)")]
    [InlineData("PRAGMA journal_mode = WAL; UPDATE saves SET text = 'by an older version'")]
    public void A_folder_copied_over_one_whose_game_was_killed_replaces_all_of_it(string? killedDuring)
    {
        using (var server = new LocalServer(new() { DataFolder = folder }))
        {
            Push(server, "1");
            // Copied while the server still has the database open. The other cases first close it
            // and then run their statements on a connection of their own.
            if (killedDuring == null) CopyTo("killed");
        }
        if (killedDuring != null) KillDuring(killedDuring);
        using (var server = new LocalServer(new() { DataFolder = folder })) Push(server, "2");
        // Overwrites files of the same name but deletes none, so a journal or log that only the
        // killed copy had can remain beside the new database. The save must still be "2" and not
        // be altered by that remnant.
        CopyTo("killed");
        using var copy = new LocalServer(new() { DataFolder = Path.Combine(folder, "killed") });
        Assert.Equal("""{"hotel":"2"}""", (string?)LogIn(copy, "phone")["all_data"]);
    }

    [Fact]
    public void The_log_of_an_older_version_that_was_killed_is_read_and_not_kept()
    {
        using (var server = new LocalServer(new() { DataFolder = folder })) Push(server, "1");
        KillDuring("PRAGMA journal_mode = WAL; UPDATE saves SET text = 'only in the log'");
        // The first start has to take the text over from the write-ahead log. The second shows
        // that it has reached the database itself, since the log is gone by then.
        for (int start = 0; start < 2; start++)
        {
            using var server = new LocalServer(new() { DataFolder = Path.Combine(folder, "killed") });
            Assert.Equal("""{"hotel":"only in the log"}""", (string?)LogIn(server, "phone")["all_data"]);
            Assert.False(File.Exists(Path.Combine(folder, "killed/server/server.db-wal")));
        }
    }

    /// <summary>
    /// Logs in first to learn the user id, so it also works on an empty database. A change sent as
    /// {"hotel":{"ch":"2"}} comes back at login as {"hotel":"2"}.
    /// </summary>
    void Push(LocalServer server, string level) => Post(server, "user_sync_data", ("device_id", "phone"),
        ("user_id", (string)LogIn(server, "phone")["user_id"]!), ("data_sync", $$$"""{"hotel":{"ch":"{{{level}}}"}}"""));

    /// <summary>Leaves in the folder "killed" what is on disk after these statements, while the database is still open.</summary>
    void KillDuring(string statements)
    {
        // Without pooling, disposing really closes the file, so a server can open it afterwards.
        using var connection = new SqliteConnection($"Data Source={DatabaseFile};Pooling=false");
        connection.Open();
        using var command = new SqliteCommand(statements, connection);
        command.ExecuteNonQuery();
        // Must happen before the connection closes, because SQLite then rolls back open changes or
        // folds the log into the database, and no trace of a kill would be left.
        CopyTo("killed");
    }

    void CopyTo(string name)
    {
        string target = Path.Combine(folder, name, "server");
        Directory.CreateDirectory(target);
        foreach (string file in Directory.GetFiles(Path.Combine(folder, "server")))
            File.Copy(file, Path.Combine(target, Path.GetFileName(file)), overwrite: true);
    }

    [Fact]
    public void A_disk_that_refuses_at_the_start_stops_no_download_and_logins_only_while_it_lasts()
    {
        // A directory in the file's place makes SQLite fail to open it on any system. Downloads do
        // not need the database and must still work.
        Directory.CreateDirectory(DatabaseFile);
        using var server = new LocalServer(new() { DataFolder = folder });
        Assert.Equal(200, (int)client.Send(new(HttpMethod.Get, server.Address + "/content/Hotel2.zip")).StatusCode);
        Assert.Equal(500, (int)Send(server, "user_login_by_device_id", ("device_id", "phone")).StatusCode);
        Assert.All(LoggedErrors.Take(), line => Assert.Contains("unable to open database file", line));

        // The same server goes on running, so it has to try the database again and not hold on to
        // its first failure.
        Directory.Delete(DatabaseFile);
        Assert.True((int)LogIn(server, "phone")["user_id"]! > 0);
    }

    [Fact]
    public void Content_that_cannot_be_read_is_named_and_nobody_waits_for_an_answer()
    {
        // The misspelt key is on the second line, which the logged message must name as
        // players.json(2).
        File.WriteAllText(Path.Combine(folder, "players.json"), "[\n{ \"nmae\": \"Ada\" }]");
        using var server = new LocalServer(new() { Data = folder });
        // Expects the connection to fail at once; a server that left the request open would keep
        // the client waiting until its timeout.
        Assert.Throws<HttpRequestException>(() => client.Send(new(HttpMethod.Get, server.Address + "/remote")));
        Assert.Contains("players.json(2)", Assert.Single(LoggedErrors.Take()));
    }

    [Fact]
    public void A_database_from_before_the_schema_steps_keeps_its_accounts()
    {
        using (var old = new SqliteConnection($"Data Source={DatabaseFile};Pooling=false"))
        {
            old.Open();
            using var command = new SqliteCommand("""
                CREATE TABLE accounts (
                    id INTEGER PRIMARY KEY, name TEXT, full_name TEXT, avatar_id INTEGER, avatar_url TEXT,
                    last_device TEXT, device_name TEXT, last_sync TEXT);
                INSERT INTO accounts VALUES (7, 'phone', 'Ada', 3, '', 'phone', '', '2026/01/01 00:00:00');
                """, old);
            command.ExecuteNonQuery();
        }
        // The first start brings the old table up to date. The second must accept the result
        // without repeating the steps or losing the account.
        for (int start = 0; start < 2; start++)
        {
            using var server = new LocalServer(new() { DataFolder = folder });
            Assert.Equal("Ada", (string?)LogIn(server, "phone")["fullname"]);
        }
    }

    [Fact]
    public void Only_its_own_token_opens_a_social_account()
    {
        using var server = new LocalServer(new());
        int owner = (int)Social("1001", server.LoginKey.Sign("1001"))["data"]!["user_id"]!;
        // Three tokens that must fail for 1001: none, one signed for another id, and one for the
        // right id but signed with a different key.
        foreach (string forged in new[] { "", server.LoginKey.Sign("1002"), new LoginKey().Sign("1001") })
            Assert.Equal("1", (string?)Social("1001", forged)["status"]);
        // A device may give itself any name, so one that resembles a social account must still
        // lead to an account of its own.
        Assert.NotEqual(owner, (int)LogIn(server, "social 1001")["user_id"]!);

        JObject Social(string id, string token) =>
            Post(server, "user_login_by_cloud_username", ("device_id", "phone"), ("username", id), ("token", token));
    }

    /// <summary>
    /// A wrong Host is refused even though the request reaches the server, and so is an Origin on
    /// the same machine with another port.
    /// </summary>
    [Theory]
    [InlineData("Host", "evil.example")]
    [InlineData("Origin", "http://evil.example")]
    [InlineData("Origin", "http://127.0.0.1:1")]
    public void Foreign_web_pages_are_refused(string header, string value)
    {
        using var server = new LocalServer(new());
        var request = new HttpRequestMessage(HttpMethod.Get, server.Address + "/remote") { Headers = { { header, value } } };
        Assert.Equal(403, (int)client.Send(request).StatusCode);
    }

    /// <summary>
    /// The first name has 15 characters, counting ë as one although it takes two bytes in UTF-8;
    /// the next has 16 and is refused. So are markup, a line break and a blank name.
    /// </summary>
    [Theory]
    [InlineData("Zoë 15 Zeichen1", "0")]
    [InlineData("Sixteen letters1", "1")]
    [InlineData("<b>Ada", "1")]
    [InlineData("A\nda", "1")]
    [InlineData(" ", "1")]
    public void Names_keep_to_the_games_limits(string name, string status)
    {
        using var server = new LocalServer(new());
        // The profile travels as JSON text in a single form field, and JObject escapes the quotes
        // and line breaks in the name.
        string user = (string)LogIn(server, "phone")["user_id"]!, profile = new JObject { ["fullname"] = name }.ToString();
        var reply = Post(server, "user_change_profile", ("device_id", "phone"), ("user_id", user), ("new_profile", profile));
        Assert.Equal(status, (string?)reply["status"]);
    }

    [Fact]
    public void A_mails_gift_is_given_once()
    {
        using var server = new LocalServer(new());
        int user = (int)LogIn(server, "phone")["user_id"]!;
        server.SendMail(user, new(MailType.Gift, "A gift", "For you!", "Support") { Gift = """[{"type":1,"number":25}]""" });
        string mail = (string)Post(server, "email_user_get", ("device_id", "phone"), ("user_id", $"{user}"))["data"]![0]!["id"]!;
        // The tuple is evaluated from left to right: the first claim succeeds with "0" and the
        // second gets "1".
        Assert.Equal(("0", "1"), (Claim(), Claim()));

        string? Claim() => (string?)Post(server, "email_user_claim_gift",
            ("device_id", "phone"), ("user_id", $"{user}"), ("email_id", mail))["status"];
    }

    [Fact]
    public void What_the_game_has_deleted_leaves_its_save_on_the_server()
    {
        using var server = new LocalServer(new());
        string user = (string)LogIn(server, "phone")["user_id"]!;
        Push("""{"common":{"ch":{"kept":"1","dropped":"2"}}}""");
        // Pushes hold changes and not whole saves: "kept" is not mentioned and stays, "new" is
        // added and "dropped" goes because "del" lists it.
        Push("""{"common":{"ch":{"new":"3"},"del":["dropped"]}}""");
        string saves = (string)LogIn(server, "phone")["all_data"]!;
        // The section is itself JSON text within the save, so it is compared as a string.
        Assert.Equal("""{"kept":"1","new":"3"}""", (string?)JObject.Parse(saves)["common"]);

        void Push(string changes) =>
            Post(server, "user_sync_data", ("device_id", "phone"), ("user_id", user), ("data_sync", changes));
    }

    [Fact]
    public void A_request_that_fails_is_logged()
    {
        using var server = new LocalServer(new());
        // The list of ids breaks off after the comma, so reading it fails inside the server.
        Assert.Equal(500, (int)Send(server, "user_info_get_list", ("user_ids", "[1,")).StatusCode);
        Assert.Contains(LoggedErrors.Take(), line => line.Contains("/api/user_info_get_list"));
    }

    [Fact]
    public void Made_up_players_have_profiles_but_the_servers_data_cannot_be_fetched()
    {
        using var server = new LocalServer(new());
        // 900001 is a made-up player and gets a profile. Nobody has the id 5 on this empty server,
        // so it is left out of the reply without an error.
        var profiles = (JObject)Post(server, "user_info_get_list", ("user_ids", "[900001,5]"))["data"]!;
        Assert.Equal("900001", Assert.Single(profiles.Properties()).Name);
        Assert.Equal(404, (int)client.Send(new(HttpMethod.Get, server.Address + "/data/players.json")).StatusCode);
    }

    [Fact]
    public void The_rest_of_an_overlong_list_of_players_is_not_looked_up()
    {
        using var server = new LocalServer(new());
        // Both ids at the ends have profiles and the 5000 between them have none. A single result
        // therefore shows that the lookup stopped before it reached the last one.
        string ids = $"[900001,{string.Join(',', Enumerable.Range(1, 5000))},900002]";
        Assert.Single(Post(server, "user_info_get_list", ("user_ids", ids))["data"]!);
    }
}
