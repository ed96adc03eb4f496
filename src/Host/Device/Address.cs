using System.Text.RegularExpressions;

namespace Lobbyhop.Host.Device;

public static partial class Address
{
    /// <summary>Allows http, https and harmless letters only: an address from outside must not start other programs.</summary>
    public static bool MayOpen(string address) =>
        HarmlessLetter().IsMatch(address) || (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https");

    /// <summary>Other fields can attach the player's files in some mail programs.</summary>
    [GeneratedRegex("^mailto:[^?&]*(?>[?&](to|cc|bcc|subject|body)=[^&]*)*$", RegexOptions.IgnoreCase)]
    private static partial Regex HarmlessLetter();
}
