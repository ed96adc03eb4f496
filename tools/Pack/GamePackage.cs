using System.Text.RegularExpressions;

namespace Lobbyhop.Pack;

/// <summary>
/// Each mini-game is a package that the server offers: an archive of its data files and of a pack, named like the game, with
/// its layouts and pictures.
/// </summary>
static partial class GamePackage
{
    const string DataFolder = "games/";

    /// <summary>The game that owns a file below "games/NAME", "layouts/Games/NAME" or "art/games/NAME"; else null.</summary>
    public static string? NameOf(string path) => Owner().Match(path) is { Success: true } found ? found.Groups[1].Value : null;

    public static IEnumerable<PackedFile> Arrange(string game, IEnumerable<PackedFile> files, Func<IEnumerable<PackedFile>, byte[]> zip)
    {
        var byKind = files.ToLookup(file => file.Path.StartsWith(DataFolder));
        var data = byKind[true].Select(file => file with { Path = file.Path[$"{DataFolder}{game}/".Length..] });
        return data.Append(new(game, zip(byKind[false])));
    }

    [GeneratedRegex(@"^(?:games|layouts/Games|art/games)/([^/]+)/")]
    private static partial Regex Owner();
}
