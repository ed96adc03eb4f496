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
        foreach (var entry in entries.Values)
            Check(entry, static stream =>
            {
                var checksum = new Crc32();
                checksum.Append(stream);
                return checksum.GetCurrentHashAsUInt32();
            });
    }

    /// <summary>False if the file is missing or the pack is closed, which another thread may not have noticed yet.</summary>
    public bool Read(string path, Func<int, Span<byte>> allocate) => entries.TryGetValue(path, out var entry) && Check(entry, stream =>
    {
        var bytes = allocate((int)entry.Length);
        stream.ReadExactly(bytes);
        return Crc32.HashToUInt32(bytes);
    });

    /// <summary>Throws unless <paramref name="read"/> returns the file's checksum. False if the pack is closed.</summary>
    bool Check(ZipArchiveEntry entry, Func<Stream, uint> read)
    {
        // Pictures and sounds are read on several threads, a zip file only on one.
        lock (zip)
        {
            if (closed) return false;
            try
            {
                using var stream = entry.Open();
                return read(stream) == entry.Crc32 ? true : throw new InvalidDataException("The checksum is wrong.");
            }
            catch (Exception e) when (e is InvalidDataException or EndOfStreamException)
            {
                throw new InvalidDataException($"{entry.FullName} in the pack {Name} is damaged: {e.Message}", e);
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
