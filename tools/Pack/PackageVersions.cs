using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack;

/// <summary>
/// The version of each file that the game downloads and keeps, in "content/packages.txt" with the checksum of its sources. Players fetch
/// only higher versions than theirs, so every change brings a new one: the minute in which the build noticed it. Two branches, or a
/// change after one that was reverted, thus don't give one version to different contents.
/// </summary>
public sealed class PackageVersions
{
    public const string FileName = "packages.txt";

    readonly SortedDictionary<string, (int Version, string Checksum)> packages = new(StringComparer.Ordinal);
    readonly string file, saved;

    public PackageVersions(string contentFolder)
    {
        file = Path.Combine(contentFolder, FileName);
        saved = File.Exists(file) ? File.ReadAllText(file) : "";
        // After a merge of two branches a package may have a line of each, between marks of a conflict: the newer one counts.
        foreach (string line in saved.Split('\n'))
            if (line.Trim().Split(' ') is [var address, var number, var checksum] && int.TryParse(number, out int version)
                && version > packages.GetValueOrDefault(address).Version)
                packages[address] = (version, checksum);
    }

    /// <param name="address">Like "/content/Hotel2.zip".</param>
    /// <param name="sources">All that the package is made from, in a fixed order.</param>
    public void Update(string address, IEnumerable<string> sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        // Git may write other line endings on another machine.
        foreach (string source in sources) hash.AppendData(Encoding.UTF8.GetBytes(source.Replace("\r", "") + "\0"));
        string checksum = Convert.ToHexStringLower(hash.GetHashAndReset())[..16];
        var last = packages.GetValueOrDefault(address);
        if (last.Checksum == checksum) return;
        int now = (int)(DateTime.UtcNow - DateTime.UnixEpoch).TotalMinutes;
        packages[address] = (Math.Max(now, last.Version + 1), checksum);
    }

    /// <summary>A line for each package.</summary>
    public string Text => string.Concat(packages.Select(package => $"{package.Key} {package.Value.Version} {package.Value.Checksum}\n"));

    public void Save()
    {
        if (Text != saved.Replace("\r", "")) File.WriteAllText(file, Text);
    }

    /// <summary>
    /// Writes the versions into a JSON text: as "version" beside a "path_download", and behind other addresses, by which the game tells
    /// whether it has the file.
    /// </summary>
    public string FillIn(string text)
    {
        if (!packages.Keys.Any(text.Contains)) return text;
        var json = JToken.ReadFrom(new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None });
        foreach (var value in ((JContainer)json).DescendantsAndSelf().OfType<JValue>().ToList())
        {
            if (value.Value is not string address || !packages.TryGetValue(address, out var package)) continue;
            if (value.Parent is JProperty { Name: "path_download", Parent: { } row }) row["version"] = package.Version;
            else value.Value = $"{address}?{package.Version}";
        }
        return json.ToString();
    }
}
