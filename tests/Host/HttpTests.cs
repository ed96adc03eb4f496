/*
 * Runs the HTTP client against small local servers that give one fixed answer. Requests go on in
 * the background, but their callbacks come only while the stage runs frames, so tests call
 * RunUntil before they look at replies. A status of 0 stands for an answer that did not arrive
 * whole. Downloads must leave either the new file or the old one, and nothing half-written beside
 * it.
 */
using Lobbyhop.Host.Network;

namespace Lobbyhop.Tests;

public sealed class HttpTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly Stage stage = new();
    readonly List<HttpReply> replies = [];

    public void Dispose()
    {
        // The stage goes first, so that its requests end before their folder is deleted.
        stage.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_form_arrives_in_order_and_is_answered_in_a_later_frame()
    {
        using var server = new OneAnswer("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nhi");
        stage.Http.LocalServer = server.Address;
        // The large second field makes the body too long for a single small read or write.
        stage.Http.Post("/api", [new("b", "ä &"), new("a", new string('x', 100_000))], replies.Add);
        Assert.Empty(replies);
        stage.RunUntil(() => replies.Count > 0);
        Assert.Equal((true, "hi"), (replies[0].IsSuccess, replies[0].Text));
        Assert.StartsWith("POST /api ", server.Request);
        // Form encoding: ä becomes its two UTF-8 bytes, the space a plus and the ampersand %26.
        // The field b stays before a, as given.
        Assert.Contains("\r\n\r\nb=%C3%A4+%26&a=xxx", server.Request);
        Assert.EndsWith(new string('x', 90_000), server.Request);
    }

    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 3\r\n\r\nnew", 200, "new")]
    [InlineData("HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\nlost", 404, "old")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n", 200, "old")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nbroken", 0, "old")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nslow...", 0, "old", true)]
    [InlineData("nonsense", 0, "old")]
    public void Only_a_whole_successful_answer_replaces_a_file(string answer, int status, string content, bool keepOpen = false)
    {
        string file = Path.Combine(folder, "file");
        File.WriteAllText(file, "old");
        using var server = new OneAnswer(answer, keepOpen);
        // The server that keeps the connection open never sends the rest, so only the timeout ends
        // that case. The others get ten seconds, so that a slow machine does not fail them.
        stage.Http.Patience = TimeSpan.FromSeconds(keepOpen ? .3 : 10);
        stage.Http.Download(server.Address, file, replies.Add);
        stage.RunUntil(() => replies.Count > 0);
        Assert.Equal((status, content == "new"), (replies[0].Status, replies[0].IsSuccess));
        Assert.Equal(content, File.ReadAllText(file));
        // No partial file may be left next to the real one.
        Assert.Single(Directory.GetFiles(folder));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_answer_larger_than_any_real_one_counts_as_none(bool toFile)
    {
        // 17 * 2^20 = 17,825,792 bytes, which has to stay above Http.LargestBody for this test to
        // mean anything.
        const int Length = 17 << 20;
        using var server = new OneAnswer($"HTTP/1.1 200 OK\r\nContent-Length: {Length}\r\n\r\n{new string('x', Length)}");
        // The limit is passed along for a file, while Get applies one by itself.
        if (toFile) stage.Http.Download(server.Address, Path.Combine(folder, "picture"), replies.Add, largest: Http.LargestBody);
        else stage.Http.Get(server.Address, replies.Add);
        stage.RunUntil(() => replies.Count > 0);
        Assert.Equal((0, 0), (replies[0].Status, replies[0].Body.Length));
        Assert.Empty(Directory.GetFiles(folder));
    }

    [Fact]
    public void Two_downloads_of_one_file_do_not_write_into_each_other()
    {
        string file = Path.Combine(folder, "file");
        using var server = new OneAnswer("HTTP/1.1 200 OK\r\nContent-Length: 3\r\n\r\nnew");
        using var slow = new OneAnswer("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nslow...", keepOpen: true);
        stage.Http.Download(server.Address, file, replies.Add);
        // Whole, but not yet in its place: that takes a frame.
        SpinWait.SpinUntil(() => !stage.Http.IsBusy);
        stage.Http.Download(slow.Address, file, replies.Add);
        // Waits until the 7 bytes of "slow..." can be on disk, so that the second download is in
        // the middle of writing when the first is put in its place.
        SpinWait.SpinUntil(() => Directory.GetFiles(folder).Sum(f => new FileInfo(f).Length) >= 7, TimeSpan.FromSeconds(10));
        stage.RunUntil(() => replies.Count > 0);
        Assert.Equal("new", File.ReadAllText(file));
    }

    [Fact]
    public void A_disposed_call_is_silent_and_a_hopeless_one_is_not()
    {
        using var server = new OneAnswer("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nhi");
        // Disposed before any frame has run, so its callback, which would fail the test, must
        // never be called.
        stage.Http.Get(server.Address, _ => Assert.Fail("disposed")).Dispose();
        stage.Http.Get("file:///etc/hostname", replies.Add);
        // No LocalServer is set here, so a bare path leads nowhere. Like the file address, it must
        // still be answered, with a failure.
        stage.Http.Get("/no/server/yet", replies.Add);
        stage.RunUntil(() => replies.Count == 2);
        Assert.All(replies, r => Assert.False(r.IsSuccess));
    }
}
