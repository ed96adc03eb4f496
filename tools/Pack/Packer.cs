using System.Collections.Concurrent;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Lobbyhop.Pack;

/// <summary>
/// Makes one pack of each folder of the content, a package of each further hotel and mini-game and a copy of what the server offers, and
/// only where something changed.
/// </summary>
public sealed partial class Packer(string contentFolder, string packsFolder, IReadOnlyList<IPackStep> steps)
{
    // Zip files of equal content are equal to the last byte.
    static readonly DateTimeOffset noTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    readonly ConcurrentBag<ContentProblem> problems = [];

    /// <returns>What is wrong with files that could not be packed.</returns>
    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        var wanted = new HashSet<string>();
        var goals = workshop.Content.List("").Where(IsContent).GroupBy(GoalOf).ToList();
        UpdateVersions(goals, workshop);
        foreach (var sources in goals)
        {
            string goal = Path.Combine(packsFolder, sources.Key);
            wanted.Add(goal);
            Directory.CreateDirectory(Path.GetDirectoryName(goal)!);
            if (sources.Key == sources.First())
            {
                File.WriteAllBytes(goal, ReadServerFile(sources.Key, workshop));
                continue;
            }
            string state = StateOf(sources, sources.Key == "tables.pack" ? workshop.Versions.Text : "");
            if (File.Exists(goal) && ReadState(goal) == state) continue;
            IEnumerable<PackedFile> files = sources.AsParallel().AsOrdered().SelectMany(path => Make(path, workshop));
            if (HotelPackage.NumberOf(sources.First()) is { } hotel) files = [new(HotelPackage.PackOf(hotel), Zip(files))];
            if (GamePackage.NameOf(sources.First()) is { } game) files = GamePackage.Arrange(game, files, packed => Zip(packed));
            byte[] pack = Zip(files, state);
            if (!problems.IsEmpty) continue;
            File.WriteAllBytes(goal + ".new", pack);
            File.Move(goal + ".new", goal, overwrite: true);
        }
        foreach (var old in Directory.GetFiles(packsFolder, "*", SearchOption.AllDirectories).Where(p => !wanted.Contains(p)))
            File.Delete(old);
        return problems;
    }

    /// <summary>The addresses of all that the game downloads and keeps.</summary>
    public static IEnumerable<string> Downloads(Content content) =>
        content.List("").Where(IsContent).Select(GoalOf).Distinct().Where(goal => Download().IsMatch(goal)).Select(AddressOf);

    static string AddressOf(string goal) => goal["server".Length..];

    void UpdateVersions(List<IGrouping<string, string>> goals, Workshop workshop)
    {
        // The list of the downloads comes last, since it changes with the versions in it.
        foreach (var sources in goals.Where(goal => Download().IsMatch(goal.Key)).OrderBy(goal => goal.Key.EndsWith(".json")))
            workshop.Versions.Update(AddressOf(sources.Key), sources.Key == sources.First()
                ? [Encoding.Latin1.GetString(ReadServerFile(sources.Key, workshop))]
                : sources.SelectMany(path => new[] { path, StepFor(path)?.DependsOn(workshop) ?? "", workshop.Content.ReadText(path)! }));
        workshop.Versions.Save();
    }

    static byte[] ReadServerFile(string path, Workshop workshop) => path.EndsWith(".json")
        ? Encoding.UTF8.GetBytes(workshop.Versions.FillIn(workshop.Content.ReadText(path)!))
        : workshop.Content.Read(path)!;

    /// <summary>Where a file ends up, below the folder of the packs.</summary>
    static string GoalOf(string path) =>
        path.StartsWith("server/") ? path
        : HotelPackage.NumberOf(path) is { } hotel ? $"server/content/Hotel{hotel}.zip"
        : PopupPackage.NameOf(path) is { } popup ? $"server/popups/{popup}.zip"
        : GamePackage.NameOf(path) is { } game ? $"server/content/{game}.zip"
        : path[..path.IndexOf('/')] + ".pack";

    /// <summary>Explanations and drawing scripts stay at home.</summary>
    static bool IsContent(string path) => path.Contains('/') && Path.GetExtension(path) is not (".md" or ".py" or ".cs");

    IPackStep? StepFor(string path) => steps.FirstOrDefault(s => s.Takes(path));

    IEnumerable<PackedFile> Make(string path, Workshop workshop)
    {
        if (StepFor(path) is not { } step) return [new PackedFile(path, workshop.Content.Read(path)!)];
        try { return [.. step.Make(path, workshop)]; }
        catch (Exception e)
        {
            problems.Add(ContentProblem.In(path, e));
            return [];
        }
    }

    /// <summary>Changes with the files of the folder, with this program and with <paramref name="more"/>.</summary>
    string StateOf(IEnumerable<string> paths, string more)
    {
        var text = new StringBuilder(typeof(Packer).Module.ModuleVersionId + more);
        foreach (var path in paths)
        {
            var file = new FileInfo(Path.Combine(contentFolder, path));
            text.Append(path).Append(file.Length).Append(file.LastWriteTimeUtc.Ticks);
        }
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    static string ReadState(string pack)
    {
        try
        {
            using var zip = ZipFile.OpenRead(pack);
            return zip.Comment;
        }
        catch (InvalidDataException)
        {
            return "";
        }
    }

    static byte[] Zip(IEnumerable<PackedFile> files, string state = "")
    {
        var data = new MemoryStream();
        using (var zip = new ZipArchive(data, ZipArchiveMode.Create, leaveOpen: true))
        {
            zip.Comment = state;
            foreach (var file in files)
            {
                // Sounds hardly shrink and are read while the game runs.
                var entry = zip.CreateEntry(file.Path,
                    Path.GetExtension(file.Path) is ".wav" or ".pack" ? CompressionLevel.NoCompression : CompressionLevel.Fastest);
                entry.LastWriteTime = noTime;
                using var stream = entry.Open();
                stream.Write(file.Data);
            }
        }
        return data.ToArray();
    }

    /// <summary>What the game downloads and keeps.</summary>
    [GeneratedRegex("^server/(content|popups|icons)/")]
    private static partial Regex Download();
}
