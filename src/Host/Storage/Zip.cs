using System.IO.Compression;

namespace Lobbyhop.Host.Storage;

/// <summary>
/// Unpacks archives from anywhere: never outside the folder, and no file there changes before the whole archive proved
/// good. A program that is killed meanwhile goes on with <see cref="Resume"/>.
/// </summary>
public static class Zip
{
    const string Begun = ".unpacking", Whole = ".unpacked";

    /// <summary>Replaces files of the same names and leaves others alone. A damaged or hostile archive throws.</summary>
    public static void Unpack(string archive, string folder)
    {
        string begun = Path.Combine(folder, Path.GetFileName(archive) + Begun);
        string whole = Path.ChangeExtension(begun, Whole);
        if (Directory.Exists(whole)) Settle(whole);
        if (Directory.Exists(begun)) Directory.Delete(begun, recursive: true);
        try
        {
            using (var zip = ZipFile.OpenRead(archive))
                foreach (var entry in zip.Entries) Extract(entry, begun);
        }
        catch
        {
            if (Directory.Exists(begun)) Directory.Delete(begun, recursive: true);
            throw;
        }
        Directory.CreateDirectory(begun);
        Directory.Move(begun, whole);
        Settle(whole);
    }

    /// <summary>Ends everywhere below a folder what a kill has interrupted: whole archives take their place, others go.</summary>
    public static void Resume(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (string whole in Directory.GetDirectories(folder, "*" + Whole, SearchOption.AllDirectories)) Settle(whole);
        foreach (string begun in Directory.GetDirectories(folder, "*" + Begun, SearchOption.AllDirectories)) Directory.Delete(begun, recursive: true);
    }

    static void Extract(ZipArchiveEntry entry, string folder)
    {
        string path = SafePath.Below(folder, entry.FullName) ?? throw new InvalidDataException($"'{entry.FullName}' leads out of the archive's folder.");
        if (entry.FullName.EndsWith('/'))
        {
            Directory.CreateDirectory(path);
            return;
        }
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var source = entry.Open();
        using var file = File.Create(path);
        source.CopyTo(file);
        if (file.Length != entry.Length) throw new InvalidDataException($"'{entry.FullName}' is cut off.");
        file.Flush(flushToDisk: true);
    }

    static void Settle(string whole)
    {
        string folder = Path.GetDirectoryName(whole)!;
        foreach (string file in Directory.GetFiles(whole, "*", SearchOption.AllDirectories))
        {
            string place = Path.Combine(folder, Path.GetRelativePath(whole, file));
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Move(file, place, overwrite: true);
        }
        Directory.Delete(whole, recursive: true);
    }
}
