namespace Lobbyhop.Host.Device;

/// <summary>What the support desk's FAQ screen offers besides its answers. Everything is off unless it is set.</summary>
public sealed record FaqOptions
{
    public bool OffersContact { get; init; }
    public bool OpensConversationAfterContact { get; init; }
    public bool RequiresEmail { get; init; }
    public bool HidesNameAndEmail { get; init; }
    public bool FullPrivacy { get; init; }
    public bool SearchesOnNewConversation { get; init; }
    public bool AsksIfResolved { get; init; }
    public bool ShowsTyping { get; init; }
    public bool ShowsConversationInfo { get; init; }
}
