using System.IO.Compression;
using System.IO.Hashing;

namespace Lobbyhop.Host.Storage;

/// <summary>Content in one zip file.</summary>
sealed class ContentPack : IContentSource
{
    readonly Dictionary<string, ZipArchiveEntry> entries = new(StringComparer.OrdinalIgnoreCase);
    readonly ZipArchive zip;
    bool closed;

    public ContentPack(string file)
    {
        Name = Path.GetFullPath(file);
        try
        {
            zip = ZipFile.OpenRead(Name);
            foreach (var entry in zip.Entries)
                if (entry.Name != "") entries.TryAdd(entry.FullName, entry);
        }
        catch (InvalidDataException e)
        {
            throw new InvalidDataException($"The pack {Name} is damaged: {e.Message}", e);
        }
    }

    public string Name { get; }
    public IEnumerable<string> Paths => entries.Keys;
    public bool Has(string path) => entries.ContainsKey(path);

    /// <summary>Reads every file once. Throws on the first that is damaged.</summary>
    public void Verify()
    {
        foreach (string path in Paths) Read(path);
    }

    /// <summary>Null if the file is missing or the pack is closed, which another thread may not have noticed yet.</summary>
    public byte[]? Read(string path)
    {
        if (!entries.TryGetValue(path, out var entry)) return null;
        // Pictures and sounds are read on several threads, a zip file only on one.
        lock (zip)
        {
            if (closed) return null;
            try
            {
                var bytes = new byte[entry.Length];
                using var stream = entry.Open();
                stream.ReadExactly(bytes);
                return Crc32.HashToUInt32(bytes) == entry.Crc32 ? bytes : throw new InvalidDataException("The checksum is wrong.");
            }
            catch (Exception e) when (e is InvalidDataException or EndOfStreamException)
            {
                throw new InvalidDataException($"{path} in the pack {Name} is damaged: {e.Message}", e);
            }
        }
    }

    public void Dispose()
    {
        lock (zip)
        {
            closed = true;
            zip.Dispose();
        }
    }
}
