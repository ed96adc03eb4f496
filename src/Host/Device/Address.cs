namespace Lobbyhop.Host.Device;

public static class Address
{
    /// <summary>Only pages and letters: whatever else an address starts came from outside and is not ours to start.</summary>
    public static bool MayOpen(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto";
}
