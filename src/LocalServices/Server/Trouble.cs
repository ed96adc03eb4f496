namespace Lobbyhop.LocalServices;

/// <summary>A fault that is injected into a reply.</summary>
public sealed record Trouble
{
    /// <summary>Delays the reply.</summary>
    public TimeSpan Delay { get; init; }

    /// <summary>Replaces the reply with this status.</summary>
    public int? Status { get; init; }
    public byte[]? Body { get; init; }

    /// <summary>Stops the reply after that many bytes and breaks the connection after the delay.</summary>
    public long? CutAfter { get; init; }

    /// <summary>The connection breaks without a reply.</summary>
    public static Trouble Offline { get; } = new() { CutAfter = 0 };
}
