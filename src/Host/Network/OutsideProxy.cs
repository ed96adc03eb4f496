using System.Net;
using System.Net.Http;

namespace Lobbyhop.Host.Network;

/// <summary>The system's proxy, but never on the way to a server on this machine.</summary>
sealed class OutsideProxy : IWebProxy
{
    public ICredentials? Credentials { get; set; }
    public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : HttpClient.DefaultProxy.GetProxy(destination);
    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
}
