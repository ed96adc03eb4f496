namespace Lobbyhop.Host.Network;

/// <summary>GET with progress and form POST; callbacks never run inside the call that sends.</summary>
public sealed class Http(Mailbox mailbox) : IDisposable
{
    public void Dispose() { _ = mailbox; }
}
