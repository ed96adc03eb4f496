using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using Lobbyhop.Host.Network;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Bot;

/// <summary>
/// Another player in the global room. A process has only one stage, so this one has no game: it writes the socket.io packets
/// by hand, which also shows that the server does not depend on the game's library.
/// </summary>
public sealed class ChatPeer : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(90);

    readonly ClientWebSocket socket = new() { Options = { Proxy = null } };
    readonly BlockingCollection<string> packets = [];

    /// <summary>Returns when it has joined the room.</summary>
    public ChatPeer(string server, string device)
    {
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        var form = new FormUrlEncodedContent([new("device_id", device), new("username", device)]);
        string login = http.PostAsync($"{server}/api/user_login_by_device_id", form).Result.Content.ReadAsStringAsync().Result;
        UserId = (int)JObject.Parse(login)["data"]!["user_id"]!;

        socket.ConnectAsync(new($"ws{server["http".Length..]}/socket.io/?EIO=4&transport=websocket"), CancellationToken.None).Wait();
        Task.Run(Receive);
        Take(static packet => packet.StartsWith("0{"));
        Send("40");
        Take(static packet => packet.StartsWith("40{"));
        Ask("user_connect_socket", new { user_id = UserId, device_id = device });
        Ask("chat_join_topic");
    }

    public int UserId { get; }

    /// <summary>Sends the members, and those that name the global room unless they name another.</summary>
    public void Emit(string name, object? members = null)
    {
        var argument = JObject.FromObject(members ?? new { });
        argument.TryAdd("type", "global");
        argument.TryAdd("name", "global");
        Send("42" + new JArray(name, argument.ToString()));
    }

    /// <summary>Returns the envelope of the answer.</summary>
    public JToken Ask(string name, object? members = null)
    {
        Emit(name, members);
        return WaitFor(name + "_result", static _ => true);
    }

    /// <summary>Skips everything before the first such event whose data fits, and returns its envelope.</summary>
    public JToken WaitFor(string name, Func<JToken, bool> fits) =>
        Envelope(Take(packet => packet.StartsWith($"42[\"{name}\"") && fits(Envelope(packet)["data"]!)));

    public void Send(string packet)
    {
        lock (socket) socket.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, true, CancellationToken.None).Wait();
    }

    static JToken Envelope(string packet) => JsonUtils.DeserializeObject<JArray>(packet[2..])![1];

    string Take(Func<string, bool> fits)
    {
        using var waiting = new CancellationTokenSource(patience);
        return packets.GetConsumingEnumerable(waiting.Token).First(fits);
    }

    async Task Receive()
    {
        while (await socket.ReceiveText(int.MaxValue, CancellationToken.None) is { } packet)
        {
            if (packet == "2") Send("3");
            else packets.Add(packet);
        }
    }

    public void Dispose() => socket.Dispose();
}
