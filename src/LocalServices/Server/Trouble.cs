namespace Lobbyhop.LocalServices;

/// <summary>How an answer goes wrong.</summary>
public sealed record Trouble
{
    /// <summary>Comes so much later.</summary>
    public TimeSpan Delay { get; init; }

    /// <summary>In place of the right answer.</summary>
    public int? Status { get; init; }
    public byte[]? Body { get; init; }

    /// <summary>Nothing comes after so many bytes of the answer, and after the delay the connection breaks.</summary>
    public long? CutAfter { get; init; }

    /// <summary>As when nobody were there.</summary>
    public static Trouble Offline { get; } = new() { CutAfter = 0 };
}
