using System.Text.RegularExpressions;

namespace Lobbyhop.Pack;

/// <summary>
/// The first hotel comes with the game. All that belongs to another one, its map too, is a package that the server offers:
/// an archive of "Hotel2/hotel2.pack".
/// </summary>
static partial class HotelPackage
{
    /// <summary>By names such as "hotels/hotel2/...", "layouts/Hotels/hotel2.xml", "art/maps/2/..."; none for the game's own.</summary>
    public static int? NumberOf(string path) =>
        Owner().Match(path) is { Success: true } found && int.Parse(found.Groups[1].Value) is > 1 and var number ? number : null;

    public static string PackOf(int hotel) => $"Hotel{hotel}/hotel{hotel}.pack";

    [GeneratedRegex(@"(?:^|/)(?:hotel|map|maps/)(\d+)", RegexOptions.IgnoreCase)]
    private static partial Regex Owner();
}
