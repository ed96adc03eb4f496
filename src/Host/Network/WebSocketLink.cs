using System.Net.WebSockets;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using SocketIOClient.Transport;

namespace Lobbyhop.Host.Network;

/// <summary>
/// The WebSocket below an <see cref="EventSocket"/>. The library's own would reach this machine through the system's proxy, take
/// messages of any size and never notice a server that has gone silent.
/// </summary>
sealed class WebSocketLink(CancellationToken closed) : IClientWebSocket
{
    const int LargestMessage = 1 << 20;

    /// <summary>Servers send a heartbeat every 25 seconds.</summary>
    static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(60);

    readonly ClientWebSocket socket = new() { Options = { Proxy = new OutsideProxy() } };
    readonly CancellationTokenSource ended = CancellationTokenSource.CreateLinkedTokenSource(closed);
    readonly Subject<string> texts = new();

    /// <summary>Cancelled when nothing more will arrive.</summary>
    public CancellationToken Ended => ended.Token;

    public IObservable<string> TextObservable => texts;
    public IObservable<byte[]> BytesObservable => Observable.Never<byte[]>();

    public void AddHeader(string key, string value) => socket.Options.SetRequestHeader(key, value);

    public async Task ConnectAsync(Uri uri, CancellationToken cancellationToken)
    {
        ended.CancelAfter(longestSilence);
        await socket.ConnectAsync(uri, Ended);
        _ = Task.Run(Receive, CancellationToken.None);
    }

    public Task DisconnectAsync(CancellationToken cancellationToken) => ended.CancelAsync();

    public async Task SendAsync(byte[] bytes, TransportMessageType type, bool endOfMessage, CancellationToken cancellationToken)
    {
        try
        {
            await socket.SendAsync(bytes, WebSocketMessageType.Text, endOfMessage, Ended);
        }
        catch (Exception e) when (IsDisconnection(e))
        {
            // The library answers heartbeats in async void methods, where an exception would end the program.
            await ended.CancelAsync();
        }
    }

    async Task Receive()
    {
        try
        {
            while (await socket.ReceiveText(LargestMessage, Ended) is { } text)
            {
                ended.CancelAfter(longestSilence);
                texts.OnNext(text);
            }
        }
        catch (Exception e)
        {
            if (!IsDisconnection(e)) Log.Error(e, "Socket");
        }
        await ended.CancelAsync();
    }

    static bool IsDisconnection(Exception e) => e is WebSocketException or OperationCanceledException or ObjectDisposedException;

    public void Dispose()
    {
        ended.Cancel();
        socket.Dispose();
    }
}
