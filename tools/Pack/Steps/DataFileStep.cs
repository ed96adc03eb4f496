using System.Text;

namespace Lobbyhop.Pack.Steps;

/// <summary>Tables and the data of hotels are encrypted, with the settings that the game reads them with.</summary>
public sealed class DataFileStep : IPackStep
{
    public bool Takes(string path) =>
        (path.StartsWith("tables/") || path.StartsWith("hotels/")) && path.EndsWith(".json", StringComparison.OrdinalIgnoreCase);

    public IEnumerable<PackedFile> Make(string path, Workshop workshop) =>
        [new(path, Encoding.ASCII.GetBytes(EncryptUtils.EncryptStringDefault(workshop.Content.ReadText(path)!)))];
}
