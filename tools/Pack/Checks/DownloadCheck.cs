using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack.Checks;

/// <summary>
/// The server offers every package and icon that a file names. Rows with a version of their own are for files that come with the game.
/// </summary>
public sealed class DownloadCheck : ICheck
{
    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        var offered = Packer.Downloads(workshop.Content).ToHashSet();
        foreach (string path in new[] { "tables", "server" }.SelectMany(workshop.Content.List).Where(path => path.EndsWith(".json")))
            foreach (var value in ((JContainer)JToken.Parse(workshop.Content.ReadText(path)!)).Descendants().OfType<JValue>())
                if (value.Value is string address && (address.StartsWith("/content/") || address.StartsWith("/icons/"))
                    && !offered.Contains(address) && value.Parent?.Parent?["version"] == null)
                    yield return new(path, ((IJsonLineInfo)value).LineNumber, $"The server offers no '{address}'.");
    }
}
