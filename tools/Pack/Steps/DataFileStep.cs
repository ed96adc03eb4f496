using System.Text;

namespace Lobbyhop.Pack.Steps;

/// <summary>
/// Tables and the data of hotels, mini-games and decoration are encrypted, with the settings that the game reads them with.
/// </summary>
public sealed class DataFileStep : IPackStep
{
    static readonly string[] folders = ["tables/", "hotels/", "games/", "link_dot/", "decoration/"];

    public bool Takes(string path) =>
        Array.Exists(folders, path.StartsWith) && Path.GetExtension(path).ToLowerInvariant() is ".json" or ".bytes";

    public string DependsOn(Workshop workshop) => GameSettings.Current.password + GameSettings.Current.salt;

    public IEnumerable<PackedFile> Make(string path, Workshop workshop) =>
        [new(path, Encoding.ASCII.GetBytes(EncryptUtils.EncryptStringDefault(workshop.Versions.FillIn(workshop.Content.ReadText(path)!))))];
}
