using System.Text;

namespace Lobbyhop.Host.Network;

/// <summary>How a request ended. Status 0: there was no answer, or it broke off.</summary>
public sealed record HttpReply(int Status, string Message, long Length, byte[] Body)
{
    public bool IsSuccess => Length > 0 && Status is >= 200 and < 300 or 304;

    /// <summary>The body as text; empty when it went to a file.</summary>
    public string Text => Encoding.UTF8.GetString(Body);

    /// <summary>The download failed at the file, not at the connection.</summary>
    public bool DiskRefused { get; init; }

    internal static HttpReply None(string message, bool diskRefused) => new(0, message, 0, []) { DiskRefused = diskRefused };
}
