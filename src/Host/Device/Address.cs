namespace Lobbyhop.Host.Device;

public static class Address
{
    /// <summary>Allows http, https and mailto only: an address from outside must not start other programs.</summary>
    public static bool MayOpen(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto";
}
