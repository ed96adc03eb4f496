namespace Lobbyhop.LocalServices;

/// <summary>A mail to send.</summary>
public sealed record Mail(MailType Type, string Title, string Content, string Sender)
{
    /// <summary>JSON: a list of rewards, or for a force set an object with the lists "reward" and "res".</summary>
    public string Gift { get; init; } = "";

    /// <summary>JSON: the action of its button, or its hidden command.</summary>
    public string Extension { get; init; } = "";

    /// <summary>Null never expires.</summary>
    public TimeSpan? Lifetime { get; init; }
}
