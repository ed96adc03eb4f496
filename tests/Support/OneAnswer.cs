/*
 * Listens on a loopback port and sends one fixed answer to each request, which it records first.
 * Serve runs in the background from the constructor on and takes one connection at a time, until
 * Dispose closes the listener.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Lobbyhop.Tests;

/// <summary>Answers every connection with the same bytes, however wrong they are.</summary>
public sealed class OneAnswer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one; Address shows it once the listener has started.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public OneAnswer(string answer, bool keepOpen = false)
    {
        listener.Start();
        _ = Serve(Encoding.UTF8.GetBytes(answer), keepOpen);
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    /// <summary>All that was asked, as it came.</summary>
    public List<string> Requests { get; } = [];
    public string Request => Requests[^1];

    async Task Serve(byte[] answer, bool keepOpen)
    {
        while (true)
        {
            using var client = await listener.AcceptTcpClientAsync();
            var stream = client.GetStream();
            var block = new byte[1 << 16];
            var request = new StringBuilder();
            int count;
            // A request may come in several blocks. A count of zero means that the client closed
            // before its request was whole; it is then not recorded.
            do request.Append(Encoding.UTF8.GetString(block, 0, count = await stream.ReadAsync(block)));
            while (count > 0 && !IsWhole(request.ToString()));
            if (count == 0) continue;
            Requests.Add(request.ToString());
            await stream.WriteAsync(answer);
            if (keepOpen) await Task.Delay(2000);
        }
    }

    static bool IsWhole(string request)
    {
        // Without the blank line IndexOf gives -1, so body is 3 and the headers are still
        // incomplete.
        int body = request.IndexOf("\r\n\r\n") + 4;
        if (body < 4) return false;
        string? length = request.Split("\r\n").FirstOrDefault(l => l.StartsWith("Content-Length: "))?[16..];
        return request.Length - body >= int.Parse(length ?? "0");
    }

    public void Dispose() => listener.Dispose();
}
