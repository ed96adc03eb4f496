/*
 * Talks to the chat server through socket clients and checks who may speak, what may be said, how
 * heart requests run out and what made-up players say. Each test gets its own server and one
 * connected player, ada; others join as further ChatPeer objects. The server reads its time from a
 * stepped clock, so hours pass when a test advances it.
 */
using Lobbyhop.LocalServices;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Tests;

public sealed class ChatServerTests : IDisposable
{
    readonly SteppedTime time = new(new(2030, 5, 14, 12, 0, 0));
    readonly LocalServer server;
    readonly ChatPeer ada;

    public ChatServerTests()
    {
        server = new(new() { Clock = time });
        ada = new(server.Address, "ada");
    }

    public void Dispose()
    {
        ada.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// The messages come as JSON text inside the JSON reply and so are parsed a second time.
    /// </summary>
    static JArray History(ChatPeer peer, string room = "global") =>
        JArray.Parse((string)peer.Ask("chat_get_current_message", new { name = room })["data"]!["msgs"]!);

    /// <summary>
    /// "0" means done and "1" refused.
    /// </summary>
    static string? Status(JToken reply) => (string?)reply["status"];

    [Fact]
    public void The_speaker_is_whoever_logged_in_on_the_socket()
    {
        using var mallory = new ChatPeer(server.Address, "mallory");
        // Carries Ada's id and name. The reply must show the sender's own id, a guest name and an
        // empty picture address instead.
        var claim = new { request_type = -1, msg = "Hi", user_id = ada.UserId, fullname = "Ada", avatar_url = "http://evil.example" };
        var sent = mallory.Ask("chat_message_to_topic", claim)["data"]!;
        Assert.Equal((mallory.UserId, $"Guest {mallory.UserId}", ""),
            ((int)sent["user_id"]!, (string?)sent["fullname"], (string?)sent["avatar_url"]));

        // Logging in with Ada's id from another device is refused, and after that the socket may
        // not even speak as itself.
        Assert.Equal("1", Status(mallory.Ask("user_connect_socket", new { user_id = ada.UserId, device_id = "mallory" })));
        Assert.Equal("1", Status(mallory.Ask("chat_message_to_topic", claim)));
    }

    /// <summary>
    /// 299 letters pass while 300 and none at all are refused, as are request type 0 and a country
    /// room that ada has not joined.
    /// </summary>
    [Theory]
    [InlineData(-1, 299, "global", "0")]
    [InlineData(-1, 300, "global", "1")]
    [InlineData(-1, 0, "global", "1")]
    [InlineData(0, 5, "global", "1")]
    [InlineData(-1, 5, "country_FR", "1")]
    public void Messages_keep_to_the_limits_and_garbage_is_ignored(int kind, int length, string room, string status)
    {
        // Sent on the same socket just before the real message, which must still get its proper
        // answer.
        foreach (string garbage in new[] { "", "42", "42[", "42[5]", """42["chat_get_topics",[1]]""", "9" }) ada.Send(garbage);
        Assert.Equal(status,
            Status(ada.Ask("chat_message_to_topic", new { request_type = kind, msg = new string('a', length), name = room })));
    }

    [Fact]
    public void A_request_takes_one_heart_each_from_three_others_and_ends_after_four_hours()
    {
        int request_id = (int)ada.Ask("chat_send_request_heart")["data"]!["request_id"]!;
        Assert.Equal("1", Status(ada.Ask("chat_send_request_heart")));
        // An empty answer means that the heart was taken. Ada cannot help herself and bo cannot
        // help twice; bo, cy and di make three, so ed finds the request full.
        string[] helpers = ["ada", "bo", "bo", "cy", "di", "ed"];
        Assert.Equal(["Chat/help_given", "", "Chat/help_given", "", "", "Chat/help_full"], helpers.Select(Help));

        time.Advance(TimeSpan.FromHours(4));
        // Waits until the server announces the removal, so that the next answers concern an
        // expired request.
        ada.WaitFor("chat_has_request_remove_result", data => JArray.Parse((string)data["list"]!).Values<int>().Contains(request_id));
        Assert.Equal("Chat/help_expired", Help("ed"));
        Assert.Equal("0", Status(ada.Ask("chat_send_request_heart")));

        string? Help(string device)
        {
            // Every call opens a new connection, so bo's second try has to be recognised by the
            // account and not by the socket.
            using var helper = new ChatPeer(server.Address, device);
            return (string?)helper.Ask("chat_accept_request_heart", new { request_id })["data"]!["msg"];
        }
    }

    [Theory]
    [InlineData("global", "Who's your favorite guest?")]
    [InlineData("country_AT", "Hallo, Nachbarn!")]
    public void Made_up_players_fill_an_hour_without_repeating_in_the_rooms_language(string room, string someLine)
    {
        ada.Ask("chat_get_topics", new { country = "AT" });
        ada.Ask("chat_join_topic", new { name = room });
        // Ids above this one belong to messages sent after the test joined; the history from
        // before is left out.
        int before = (int)History(ada, room).Last!["request_id"]!;
        var said = new Dictionary<int, string>();
        Listen(minutes: 60);
        // Checked after 60 minutes only. In the 20 minutes that follow a line may come again, and
        // by their end the expected one must have been said.
        Assert.Distinct(said.Values);
        Listen(minutes: 20);
        Assert.Contains(someLine, said.Values);

        void Listen(int minutes)
        {
            for (; minutes > 0; minutes -= 10)
            {
                time.Advance(TimeSpan.FromMinutes(10));
                // Successive histories can overlap. Keyed by id, a message read twice is stored
                // once and does not look like a repetition.
                foreach (var message in History(ada, room).Where(m => (int)m["request_type"]! == -1 && (int)m["request_id"]! > before))
                    said[(int)message["request_id"]!] = (string)message["msg"]!;
            }
        }
    }
}
