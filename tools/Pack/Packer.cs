using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Lobbyhop.Pack;

/// <summary>Makes one pack of each folder of the content, and only of those in which something changed.</summary>
public sealed class Packer(string contentFolder, string packsFolder, IReadOnlyList<IPackStep> steps)
{
    // Zip files of equal content are equal to the last byte.
    static readonly DateTimeOffset noTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public void Run(Workshop workshop)
    {
        Directory.CreateDirectory(packsFolder);
        var wanted = new HashSet<string>();
        foreach (var folder in workshop.Content.List("").Where(IsContent).GroupBy(p => p[..p.IndexOf('/')]))
        {
            string pack = Path.Combine(packsFolder, folder.Key + ".pack");
            wanted.Add(pack);
            string state = StateOf(folder);
            if (File.Exists(pack) && ReadState(pack) == state) continue;
            Write(pack, state, folder.AsParallel().AsOrdered().SelectMany(path => Make(path, workshop)));
        }
        foreach (var old in Directory.GetFiles(packsFolder, "*.pack").Where(p => !wanted.Contains(p))) File.Delete(old);
    }

    /// <summary>Explanations and drawing scripts stay at home.</summary>
    static bool IsContent(string path) => path.Contains('/') && Path.GetExtension(path) is not (".md" or ".py" or ".cs");

    IEnumerable<PackedFile> Make(string path, Workshop workshop) =>
        steps.FirstOrDefault(s => s.Takes(path)) is { } step ? step.Make(path, workshop) : [new PackedFile(path, workshop.Content.Read(path)!)];

    /// <summary>Changes with the files of the folder and with this program.</summary>
    string StateOf(IEnumerable<string> paths)
    {
        var text = new StringBuilder(typeof(Packer).Module.ModuleVersionId.ToString());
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

    static void Write(string pack, string state, IEnumerable<PackedFile> files)
    {
        string beside = pack + ".new";
        using (var zip = new ZipArchive(File.Create(beside), ZipArchiveMode.Create))
        {
            zip.Comment = state;
            foreach (var file in files)
            {
                // Sounds hardly shrink and are read while the game runs.
                var entry = zip.CreateEntry(file.Path, file.Path.EndsWith(".wav") ? CompressionLevel.NoCompression : CompressionLevel.Fastest);
                entry.LastWriteTime = noTime;
                using var stream = entry.Open();
                stream.Write(file.Data);
            }
        }
        File.Move(beside, pack, overwrite: true);
    }
}
