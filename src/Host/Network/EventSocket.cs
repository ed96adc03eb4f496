using System.Threading.Channels;
using SocketIOClient;
using SocketIOClient.Transport;

namespace Lobbyhop.Host.Network;

/// <summary>
/// A socket.io connection over WebSocket that reconnects until it is disposed. Handlers run on the game's thread, never inside
/// a call to this class, and get the JSON of the event's first argument, or null if it has none.
/// </summary>
public sealed class EventSocket : IDisposable
{
    /// <summary>The event of every connection and reconnection.</summary>
    public const string Connect = "connect";

    readonly Dictionary<string, Action<string?>> handlers = [];
    readonly Mailbox mailbox;
    readonly CancellationTokenSource closed;
    volatile ChannelWriter<Packet>? outgoing;

    sealed record Packet(string Name, object[] Arguments);

    internal EventSocket(string address, TimeSpan reconnectDelay, Mailbox mailbox, CancellationToken hostClosed)
    {
        this.mailbox = mailbox;
        closed = CancellationTokenSource.CreateLinkedTokenSource(hostClosed);
        Task.Run(() => StayConnected(address, reconnectDelay));
    }

    /// <summary>A connection that has just broken may still count as open.</summary>
    public bool IsConnected => outgoing != null;

    /// <summary>Replaces the event's previous handler.</summary>
    public void On(string name, Action<string?> handler) => handlers[name] = handler;

    public void RemoveHandlers() => handlers.Clear();

    /// <summary>Events are sent in order. While the connection is down they are dropped.</summary>
    public void Emit(string name, params object[] arguments) => outgoing?.TryWrite(new(name, arguments));

    public void Dispose()
    {
        RemoveHandlers();
        closed.Cancel();
    }

    // The library's own reconnection cannot be cancelled, so it would outlive the game.
    async Task StayConnected(string address, TimeSpan reconnectDelay)
    {
        for (bool again = false; !closed.IsCancellationRequested; again = true)
        {
            string end = again ? "ReconnectFailed" : "ConnectFailed";
            try
            {
                if (again) Log.Info("ReconnectAttempt");
                await RunConnection(new(address), onConnected: () =>
                {
                    if (again) Log.Info("Reconnected");
                    end = "Disconnected";
                });
            }
            catch (Exception e)
            {
                if (!closed.IsCancellationRequested) Log.Info($"{end} : {e.Message}");
            }
            outgoing = null;
            if (!closed.IsCancellationRequested) Log.Info("Reconnecting");
            await Task.Delay(reconnectDelay, closed.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    async Task RunConnection(Uri address, Action onConnected)
    {
        var packets = Channel.CreateUnbounded<Packet>();
        using var transport = new WebSocketLink(closed.Token);
        using var client = new SocketIO(address.GetLeftPart(UriPartial.Authority), new()
        {
            Path = address.AbsolutePath.TrimEnd('/'),
            Transport = TransportProtocol.WebSocket,
            Reconnection = false,
        });
        client.ClientWebSocketProvider = () => transport;
        client.OnDisconnected += (_, _) => packets.Writer.TryComplete();
        client.OnAny((name, arguments) => Deliver(name, arguments.Count > 0 ? arguments.GetValue(0).GetRawText() : null));
        client.OnConnected += (_, _) =>
        {
            outgoing = packets.Writer;
            onConnected();
            Deliver(Connect, null);
        };
        await client.ConnectAsync();
        await foreach (var packet in packets.Reader.ReadAllAsync(transport.Ended)) await client.EmitAsync(packet.Name, packet.Arguments);
    }

    void Deliver(string name, string? json) => mailbox.Post(() => handlers.GetValueOrDefault(name)?.Invoke(json));
}
