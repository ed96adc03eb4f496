using System.IO.Compression;

namespace Lobbyhop.Host.Storage;

/// <summary>
/// Unpacks archives from anywhere: never outside the folder, and no file there changes before the whole archive proved
/// good. A program that is killed meanwhile goes on with <see cref="Resume"/>.
/// </summary>
public static class Zip
{
    const string Begun = ".unpacking", Whole = ".unpacked";

    /// <summary>Bytes of all files together. A hotel's package unpacks to some tens of megabytes.</summary>
    const int Largest = 256 << 20;

    /// <summary>Unpacks beside the files, on any thread, for <see cref="Settle"/>. A damaged or hostile archive throws.</summary>
    public static string Prepare(string archive, string folder)
    {
        string begun = Path.Combine(folder, Path.GetFileName(archive) + Begun);
        string whole = Path.ChangeExtension(begun, Whole);
        Delete(whole);
        Delete(begun);
        try
        {
            using var zip = ZipFile.OpenRead(archive);
            // The stated lengths can be relied on: no entry is inflated beyond its own.
            if (zip.Entries.Sum(static e => (double)e.Length) > Largest) throw new InvalidDataException("The archive is too large.");
            foreach (var entry in zip.Entries) Extract(entry, begun);
        }
        catch
        {
            Delete(begun);
            throw;
        }
        Directory.CreateDirectory(begun);
        Directory.Move(begun, whole);
        return whole;
    }

    /// <summary>
    /// Finishes interrupted unpacking below a folder: complete archives are moved into place, incomplete ones are deleted.
    /// </summary>
    public static void Resume(string folder)
    {
        if (!Directory.Exists(folder)) return;
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        try
        {
            foreach (string whole in Directory.GetDirectories(folder, "*" + Whole, everywhere)) Settle(whole);
            foreach (string begun in Directory.GetDirectories(folder, "*" + Begun, everywhere)) Delete(begun);
        }
        catch (Exception e) when (DiskErrors.Is(e))
        {
            // The next start tries again.
            Log.Error(e, folder);
        }
    }

    static void Delete(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    static void Extract(ZipArchiveEntry entry, string folder)
    {
        string path = SafePath.Below(folder, entry.FullName)
            ?? throw new InvalidDataException($"'{entry.FullName}' leads out of the archive's folder.");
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

    /// <summary>Moves prepared files into their places.</summary>
    public static void Settle(string whole)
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
