using System.Text.RegularExpressions;

namespace Lobbyhop.Pack;

/// <summary>A popup of the server, or its map button, is a pack of its own that the game downloads.</summary>
static partial class PopupPackage
{
    /// <summary>"Sale" for "layouts/EventPopups/Sale.xml" and for all in "art/EventPopups/Sale/"; null for other files.</summary>
    public static string? NameOf(string path) => Owner().Match(path) is { Success: true } found ? found.Groups[1].Value : null;

    [GeneratedRegex(@"^\w+/EventPopups/(\w+)")]
    private static partial Regex Owner();
}
