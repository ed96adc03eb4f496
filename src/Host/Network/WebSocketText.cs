using System.Buffers;
using System.Net.WebSockets;
using System.Text;

namespace Lobbyhop.Host.Network;

public static class WebSocketText
{
    /// <summary>The next whole message. Null if the peer closes or sends more than <paramref name="largest"/> bytes.</summary>
    public static async Task<string?> ReceiveText(this WebSocket socket, int largest, CancellationToken cancel)
    {
        var message = new ArrayBufferWriter<byte>();
        while (true)
        {
            var part = await socket.ReceiveAsync(message.GetMemory(), cancel);
            message.Advance(part.Count);
            if (part.MessageType == WebSocketMessageType.Close || message.WrittenCount > largest) return null;
            if (part.EndOfMessage) return Encoding.UTF8.GetString(message.WrittenSpan);
        }
    }
}
