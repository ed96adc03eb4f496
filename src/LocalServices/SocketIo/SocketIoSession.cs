/*
 * Runs three loops over one WebSocket: Read handles incoming packets, Write sends the queued ones
 * and Tick keeps the heartbeat. Emit and the loops only queue packets, so that Write alone sends
 * data. Whichever loop ends first makes Run stop the others and then tell the listener that the
 * connection is closed.
 */
using System.Net.WebSockets;
using System.Text;
using System.Text.RegularExpressions;
using System.Threading.Channels;
using Lobbyhop.Host.Network;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>One client's connection: Socket.IO 5 packets of the main namespace inside Engine.IO 4 packets, with heartbeats.</summary>
sealed partial class SocketIoSession(WebSocket socket)
{
    // The first digit is the Engine.IO packet type, the second the Socket.IO one.
    const string Open = "0", Close = "1", Ping = "2", Pong = "3";
    const string Connect = "40", Disconnect = "41", Event = "42", Ack = "43", ConnectError = "44";

    const int PingSeconds = 25, PongSeconds = 20, LargestPacket = 16_384, LongestQueue = 256;

    readonly Channel<string> outgoing = Channel.CreateBounded<string>(LongestQueue);
    /// <summary>
    /// Raised by Tick and reset by Read, which run concurrently, hence the Interlocked and Volatile
    /// access.
    /// </summary>
    int secondsSincePong;
    bool connected;

    /// <summary>Returns at once, on any thread. A client that has stopped reading is disconnected.</summary>
    public void Emit(string name, JToken argument) => Send(Event + Json.Text(new JArray(name, argument)));

    /// <summary>Ends with the connection.</summary>
    public async Task Run(ISocketListener listener, CancellationToken aborted)
    {
        Send(Open + Json.Text(new
        {
            sid = NewId(),
            upgrades = Array.Empty<string>(),
            pingInterval = PingSeconds * 1000,
            pingTimeout = PongSeconds * 1000,
            maxPayload = LargestPacket,
        }));
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(aborted);
        Task[] loops = [Read(listener, ended.Token), Write(ended.Token), Tick(listener, ended.Token)];
        var first = await Task.WhenAny(loops);
        // Must come before the cancellation, because it uses the same token. Its errors are
        // suppressed so that the cleanup below still runs.
        await ConfirmClose(ended.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        await ended.CancelAsync();
        // Once all loops have ended, no OnEvent or OnTick can follow OnClosed.
        await Task.WhenAll(loops).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        listener.OnClosed();
        // A broken connection is an ordinary end. Any other failure of the first loop is rethrown
        // here.
        if (first.Exception?.InnerException is not WebSocketException) await first;
    }

    async Task ConfirmClose(CancellationToken cancel)
    {
        if (socket.State == WebSocketState.CloseReceived) await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cancel);
    }

    void Send(string packet)
    {
        // TryWrite fails when 256 packets are waiting. Completing the queue makes Write end after
        // the packets already in it, and later packets are dropped.
        if (!outgoing.Writer.TryWrite(packet)) outgoing.Writer.TryComplete();
    }

    async Task Write(CancellationToken ended)
    {
        await foreach (string packet in outgoing.Reader.ReadAllAsync(ended))
            await socket.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, endOfMessage: true, ended);
    }

    async Task Tick(ISocketListener listener, CancellationToken ended)
    {
        using var timer = new PeriodicTimer(TimeSpan.FromSeconds(1));
        for (int second = 1; await timer.WaitForNextTickAsync(ended); second++)
        {
            // A silent client is pinged at second 25 and given up at second 46, the first count
            // above 25 + 20.
            if (Interlocked.Increment(ref secondsSincePong) > PingSeconds + PongSeconds) return;
            if (second % PingSeconds == 0) Send(Ping);
            listener.OnTick();
        }
    }

    async Task Read(ISocketListener listener, CancellationToken ended)
    {
        while (await socket.ReceiveText(LargestPacket, ended) is { } packet and not (Close or Disconnect))
        {
            // Events that arrive before the client has joined the main namespace are ignored.
            if (packet == Pong) Volatile.Write(ref secondsSincePong, 0);
            else if (packet.StartsWith(Connect)) Join(packet[Connect.Length..]);
            else if (connected && EventPacket().Match(packet) is { Success: true } parts) Dispatch(listener, parts);
        }
    }

    /// <param name="request">The namespace and a comma unless it is the main one, then optional JSON.</param>
    void Join(string request)
    {
        // "40/admin,{}" asks for "/admin" and is refused; "40" or "40{}" asks for the main
        // namespace. A refusal does not undo an earlier join.
        string name = request.StartsWith('/') ? request.Split(',')[0] : "/";
        connected |= name == "/";
        if (name == "/") Send(Connect + Json.Text(new { sid = NewId() }));
        else Send($"{ConnectError}{name},{Json.Text(new { message = "Invalid namespace" })}");
    }

    void Dispatch(ISocketListener listener, Match packet)
    {
        // For 427["say","hi"] the name is "say", the argument "hi" and the reply 437[], sent after
        // the listener returns. Values after the second are ignored, and so is a packet whose
        // array does not start with a string.
        if (Json.TryRead(packet.Groups["values"].Value) is not JArray { First: JValue { Value: string name } } values) return;
        listener.OnEvent(name, values.ElementAtOrDefault(1));
        if (packet.Groups["ack"].Length > 0) Send($"{Ack}{packet.Groups["ack"]}[]");
    }

    static string NewId() => Guid.NewGuid().ToString("N");

    [GeneratedRegex($@"^{Event}(?<ack>[0-9]*)(?<values>\[.*)$", RegexOptions.Singleline)]
    private static partial Regex EventPacket();
}
