/*
 * Runs the download code against a real local server and checks the files on disk, the stored
 * versions and the events. The constructor starts the server first, because Start needs its
 * address, and then offers three small files and an archive. Start listens for finished and failed
 * files and writes them to heard as "+" or "-" with the key. Fetch and CheckManifest start a
 * download and let frames pass until its callback comes. The server's Troubles make a chosen path
 * fail.
 */
using System.IO.Compression;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>Content from the server: what is fetched, what is kept, and what a player sees when it does not come.</summary>
public sealed class DownloadTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly LocalServer server;
    readonly List<string> heard = [];
    Stage stage;

    public DownloadTests()
    {
        server = new(new() { Files = Path.Combine(folder, "server") });
        stage = Start();
        foreach (string file in new[] { "a", "b", "c" }) Offer(file, file);
        Directory.CreateDirectory(Path.Combine(folder, "server/box"));
        File.WriteAllText(Path.Combine(folder, "server/box/inner"), "unpacked");
        ZipFile.CreateFromDirectory(Path.Combine(folder, "server/box"), Path.Combine(folder, "server/box.zip"));
    }

    /// <summary>
    /// Can be called again after the stage is disposed: the data folder stays, as at the next start
    /// of the program, and heard goes on growing.
    /// </summary>
    Stage Start()
    {
        var game = new Stage(new StageOptions { DataFolder = Path.Combine(folder, "data") });
        game.Http.LocalServer = server.Address;
        TableManager.Instance.Init();
        EventManager.Subscribe<FileDownloadFinishEvent>(null, e => heard.Add("+" + e.fileKey));
        EventManager.Subscribe<FileDownloadErrorEvent>(null, e => heard.Add("-" + e.fileKey));
        return game;
    }

    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    void Offer(string file, string text)
    {
        Directory.CreateDirectory(Path.Combine(folder, "server"));
        File.WriteAllText(Path.Combine(folder, "server", file), text);
    }

    static DataDownLoad Versions => DataManager.Get().download;
    /// <summary>
    /// One above the default version, so a row counts as newer unless a test says otherwise.
    /// </summary>
    static ModelDownload Row(string file, int version = DownloadDefine.DefaultVersion + 1) =>
        new()
        {
            file_key = file,
            file_name = file,
            path_download = "/" + file,
            path_save = "new",
            version = version,
            is_zip = file.EndsWith(".zip") ? 1 : 0,
        };

    /// <summary>
    /// Lists the files as name=text in sorted order, so that one comparison covers which files are
    /// there and what they hold.
    /// </summary>
    string Files() => !Directory.Exists(Path.Combine(folder, "data/new")) ? ""
        : string.Join(" ", Directory.GetFiles(Path.Combine(folder, "data/new"))
            .Select(f => Path.GetFileName(f) + "=" + File.ReadAllText(f)).Order());

    void Fetch(params ModelDownload[] rows)
    {
        bool over = false;
        // Success and giving up both end the wait; the entries "all" and "stopped" tell them
        // apart.
        DownloadData.Instance.DownloadFiles(rows, () => { heard.Add("all"); over = true; }, null,
            () => { heard.Add("stopped"); over = true; });
        stage.PlayUntil(() => over);
    }

    [Fact]
    public void A_list_of_files_comes_one_by_one()
    {
        var progress = new List<float>();
        bool over = false;
        DownloadData.Instance.DownloadFiles([Row("a"), Row("box.zip"), Row("c")], () => over = true, progress.Add);
        stage.PlayUntil(() => over);
        // The archive was unpacked and is not itself left in the folder.
        Assert.Equal("a=a c=c inner=unpacked", Files());
        Assert.Equal(["+a", "+box.zip", "+c"], heard);
        Assert.Equal(DownloadDefine.DefaultVersion + 1, Versions.GetInt("box.zip"));
        // Sorting changes nothing, so progress doesn't go back between files.
        Assert.Equal(progress.Order(), progress);
        Assert.Equal(1, progress[^1]);
    }

    public static TheoryData<string, Trouble> Failures => new()
    {
        { "offline", Trouble.Offline },
        { "cut off", new() { CutAfter = 40 } },
        { "an error with a text", new() { Status = 500, Body = "sorry"u8.ToArray() } },
        { "not an archive", new() { Body = "<html>Please log in</html>"u8.ToArray() } },
    };

    [Theory]
    [MemberData(nameof(Failures), DisableDiscoveryEnumeration = true)]
    public void What_does_not_come_whole_changes_nothing(string what, Trouble trouble)
    {
        server.Troubles["/box.zip"] = trouble;
        // The failing file stands between two good ones: "a" before it is kept, and "c" after it
        // is not asked for.
        Fetch(Row("a"), Row("box.zip"), Row("c"));
        Assert.True(heard.SequenceEqual(["+a", "-box.zip", "stopped"]), what);
        Assert.Equal("a=a", Files());
        Assert.Equal(0, Versions.GetInt("box.zip"));
        // A lost connection or a server error is not logged, but a body that can't be unpacked is.
        Assert.Equal(what == "not an archive" ? 1 : 0, LoggedErrors.Take().Length);
    }

    [Fact]
    public void Nothing_is_written_outside_the_data_folder()
    {
        var row = Row("a");
        // The data folder is "data" below the test's folder, so this path would lead to
        // "elsewhere" beside it.
        row.path_save = "../elsewhere";
        Fetch(row);
        Assert.Equal(["-a", "stopped"], heard);
        Assert.False(Directory.Exists(Path.Combine(folder, "elsewhere")));
    }

    // Stored version of the manifest and of "a", version of "a" in the new manifest.
    [Theory]
    [InlineData(0, 0, 1, "+manifest +a")]
    [InlineData(0, 1, 1, "+manifest")]
    [InlineData(0, 2, 1, "+manifest")]
    [InlineData(0, 0, 0, "+manifest")]
    [InlineData(5, 0, 1, "")]
    public void The_manifest_says_what_is_newer(int storedManifest, int storedFile, int version, string expected)
    {
        // Zero stands for nothing stored. The file is then compared with the default version, so 0
        // in the manifest isn't newer and 1 is.
        if (storedFile > 0) Versions.SetInt("a", DownloadDefine.DefaultVersion + storedFile);
        CheckManifest(storedManifest, version);
        Assert.Equal(expected, string.Join(" ", heard));
    }

    [Theory]
    [InlineData("[]")]
    [InlineData("[null]")]
    [InlineData("""[{"file_key":null,"path_save":null,"version":99999999}]""")]
    [InlineData("""{"version":"x"}""")]
    public void A_bad_manifest_does_not_stop_the_start(string manifest)
    {
        CheckManifest(0, manifest);
        Assert.Equal("+manifest", heard[0]);
        // An error is allowed here but not required, as long as it comes from reading the
        // manifest.
        Assert.All(LoggedErrors.Take(), error => Assert.Contains("ReadConfigFromDownloadPath", error));
    }

    [Fact]
    public void A_file_that_failed_is_asked_for_again_at_the_next_start()
    {
        server.Troubles["/a"] = Trouble.Offline;
        CheckManifest(0, 1);
        stage.Dispose();
        stage = Start();
        server.Troubles["/a"] = null;
        // Null keeps the version that the game stored itself. The manifest comes a second time, so
        // the failure of "a" must have kept it from counting as done.
        CheckManifest(null, 1);
        Assert.Equal("+manifest -a +manifest +a", string.Join(" ", heard));
    }

    void CheckManifest(int? stored, int version) =>
        CheckManifest(stored, JsonUtils.SerializeObject(new[] { Row("a", DownloadDefine.DefaultVersion + version) }));

    void CheckManifest(int? stored, string text)
    {
        if (stored is { } known) Versions.SetInt(DownloadDefine.RemoteKey, known);
        Offer("manifest", text);
        var manifest = Row("manifest", 5);
        manifest.list_key = [DownloadDefine.RemoteKey];
        // The manifest's row is a text inside the outer JSON, so it is serialized twice.
        RemoteServicesController.ReadValues(JsonUtils.SerializeObject(new { remote_db_android_live = JsonUtils.SerializeObject(manifest) }));
        bool over = false;
        DownloadDefine.GetRemoteData(() => over = true);
        stage.PlayUntil(() => over);
    }

    [Fact]
    public void What_the_game_needs_is_asked_for_until_it_comes()
    {
        stage.Scenes.Load(SCENE_NAME.DOWNLOAD_DATA);
        stage.PlayUntil(() => DownloadDataScene.Instance != null);
        // The stored version 1 is below the required 2, which makes the file one that the game
        // can't go on without.
        Versions.SetInt("a", 1);
        var row = Row("a");
        row.require_version = 2;
        server.Troubles["/a"] = Trouble.Offline;
        bool over = false;
        DownloadData.Instance.DownloadFiles([row], () => over = true);
        var dialog = DownloadDataScene.Instance!.uiForceDownLoad;
        for (int i = 0; i < 2; i++)
        {
            stage.PlayUntil(() => dialog.Node.Active);
            // The first OK meets the same trouble again; the second comes after it is lifted. This
            // gives two failures and then the file.
            if (i == 1) server.Troubles["/a"] = null;
            dialog.btnOk.Click();
        }
        stage.PlayUntil(() => over);
        Assert.Equal(["-a", "-a", "+a"], heard);
    }
}
