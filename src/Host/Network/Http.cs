using System.Net.NetworkInformation;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Network;

/// <summary>
/// GET, downloads and form POST. Each call ends with one callback on the game's thread, never inside the call that
/// sends, or with none when it was disposed.
/// </summary>
public sealed class Http(Mailbox mailbox) : IDisposable
{
    /// <summary>Bytes of an answer that is read into memory. A whole saved game is a few hundred kilobytes.</summary>
    public const int LargestBody = 16 << 20;

    /// <summary>A hotel's package is some tens of megabytes.</summary>
    const int LargestFile = 256 << 20;

    readonly CancellationTokenSource closed = new();
    readonly Lazy<HttpClient> client = new(() => new HttpClient(new SocketsHttpHandler { Proxy = new OutsideProxy() })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    });
    int underWay;

    /// <summary>Host and port put before addresses that begin with "/"; another one at every start.</summary>
    public string LocalServer { get; set; } = "";

    /// <summary>The timeout for a silent server, before its reply or within it.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(10);

    public HttpCall Get(string address, Action<HttpReply> done, Action<float>? progress = null) =>
        Send(new(HttpMethod.Get, address, null, null), done, progress);

    /// <summary>GET into a file, which is replaced only by a complete, successful answer.</summary>
    public HttpCall Download(string address, string file, Action<HttpReply> done, Action<float>? progress = null,
        int largest = LargestFile) => Send(new(HttpMethod.Get, address, null, file, largest), done, progress);

    public HttpCall Post(string address, IEnumerable<KeyValuePair<string, string>> fields, Action<HttpReply> done) =>
        Send(new(HttpMethod.Post, address, fields.ToArray(), null), done, null);

    /// <summary>The socket is closed with this object at the latest.</summary>
    public EventSocket OpenSocket(string address, TimeSpan reconnectDelay) => new(Resolve(address), reconnectDelay, mailbox, closed.Token);

    /// <summary>The address is on this machine, or the machine is connected to some network.</summary>
    public bool HasRouteTo(string address) =>
        !Uri.TryCreate(Resolve(address), UriKind.Absolute, out var uri) || uri.IsLoopback || NetworkInterface.GetIsNetworkAvailable();

    string Resolve(string address) => address.StartsWith('/') ? LocalServer + address : address;

    /// <summary>Some requests have not delivered their callback yet.</summary>
    public bool IsBusy => Volatile.Read(ref underWay) > 0;

    public void Dispose()
    {
        closed.Cancel();
        if (client.IsValueCreated) client.Value.Dispose();
    }

    sealed record Order(HttpMethod Method, string Address, KeyValuePair<string, string>[]? Fields, string? File,
        int Largest = LargestBody);

    HttpCall Send(Order order, Action<HttpReply> done, Action<float>? progress)
    {
        var call = new HttpCall(mailbox, done, progress);
        order = order with { Address = Resolve(order.Address) };
        Interlocked.Increment(ref underWay);
        Task.Run(() => Run(order, call));
        return call;
    }

    async Task Run(Order order, HttpCall call)
    {
        PartFile? file = null;
        HttpReply reply;
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(call.Cancelled, closed.Token);
        try
        {
            silence.CancelAfter(Patience);
            using var request = new HttpRequestMessage(order.Method, order.Address);
            if (order.Fields != null) request.Content = new FormUrlEncodedContent(order.Fields);
            using var answer = await client.Value.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, silence.Token);

            if (order.File != null && answer.IsSuccessStatusCode) file = new PartFile(order.File);
            using var memory = new MemoryStream();
            long length = await Receive(answer.Content, file?.Stream ?? (Stream)memory, order.Largest, call, silence);
            reply = new((int)answer.StatusCode, answer.ReasonPhrase ?? "", length, memory.ToArray());
        }
        catch (Exception e)
        {
            reply = HttpReply.None(e.Message, order.File != null && DiskErrors.Is(e));
        }
        file?.Stream.Dispose();
        call.End(reply, file);
        Interlocked.Decrement(ref underWay);
    }

    async Task<long> Receive(HttpContent content, Stream target, int largest, HttpCall call, CancellationTokenSource silence)
    {
        await using var source = await content.ReadAsStreamAsync(silence.Token);
        var block = new byte[1 << 16];
        long received = 0;
        while (true)
        {
            silence.CancelAfter(Patience);
            int count = await source.ReadAsync(block, silence.Token);
            if (count == 0) break;
            received += count;
            if (received > largest) throw new InvalidDataException("The answer is too large.");
            target.Write(block, 0, count);
            call.Report(content.Headers.ContentLength is > 0 and var whole ? (float)received / whole : 0);
        }
        if (target is FileStream file) file.Flush(flushToDisk: true);
        return received;
    }
}
