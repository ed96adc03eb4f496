using System.Collections.Concurrent;
using System.Text;

namespace Lobbyhop.Host.Storage;

/// <summary>
/// The game's files, from packs and folders: the first place that has one wins. Paths look like "layouts/Map/UIShop.xml";
/// letter case never matters.
/// </summary>
public sealed class Content : IDisposable
{
    readonly Lazy<IContentSource[]> given;
    readonly ConcurrentDictionary<(string Name, long Length, DateTime Written), bool> verified = [];
    volatile IContentSource[]? changed;

    /// <param name="places">Folders and packs. They are opened when the first file is asked for; a damaged pack throws then.</param>
    public Content(IReadOnlyList<string> places) =>
        given = new(() => places.Select(p => Directory.Exists(p) ? (IContentSource)new ContentFolder(p) : new ContentPack(p)).ToArray());

    /// <summary>The packs that the build has put beside the program.</summary>
    public static IReadOnlyList<string> OfProgram { get; } = FindPacks(Path.Combine(AppContext.BaseDirectory, "packs"));

    /// <summary>A pack was added or removed: these paths may mean other files now.</summary>
    public event Action<IEnumerable<string>>? Changed;

    IContentSource[] Places => changed ?? given.Value;

    public bool Has(string path) => Array.Exists(Places, p => p.Has(path));

    /// <summary>The whole file, or null where no place has it.</summary>
    public byte[]? Read(string path)
    {
        byte[]? bytes = null;
        Read(path, size => bytes = new byte[size]);
        return bytes;
    }

    /// <summary>Reads the whole file into the memory that it asks for. False where no place has it.</summary>
    public bool Read(string path, Func<int, Span<byte>> allocate) => Array.Exists(Places, place => place.Read(path, allocate));

    public string? ReadText(string path) =>
        Read(path) is { } bytes ? new StreamReader(new MemoryStream(bytes), Encoding.UTF8).ReadToEnd() : null;

    /// <summary>The paths of all files in a folder and the folders below it, in alphabetical order.</summary>
    public IEnumerable<string> List(string folder)
    {
        string start = folder.TrimEnd('/') + "/";
        return Places.SelectMany(p => p.Paths)
            .Where(p => start == "/" || p.StartsWith(start, StringComparison.OrdinalIgnoreCase))
            .Distinct(StringComparer.OrdinalIgnoreCase)
            .Order(StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>Adds a pack that is looked in first, so newer content replaces what the game came with. A damaged one throws.</summary>
    /// <returns>The paths of its files.</returns>
    public IEnumerable<string> Mount(string packFile)
    {
        string name = Path.GetFullPath(packFile);
        if (Array.Find(Places, p => p.Name == name) is { } mounted) return mounted.Paths;
        Verify(name);
        var pack = new ContentPack(name);
        changed = [pack, .. Places];
        Changed?.Invoke(pack.Paths);
        return pack.Paths;
    }

    /// <summary>
    /// Checks the packs below a folder, so that <see cref="Mount"/> is quick for the sound ones. Slow: call it from another thread.
    /// </summary>
    public void VerifyAhead(string folder)
    {
        foreach (string file in Directory.EnumerateFiles(folder, "*.pack", new EnumerationOptions { RecurseSubdirectories = true }))
        {
            try { Verify(file); }
            catch (Exception e) when (e is InvalidDataException || DiskErrors.Is(e))
            {
                // Mount meets the same error, and its caller knows what to do about it.
            }
        }
    }

    /// <summary>A pack is known by its name without the folder, because a download is checked before it is moved into place.</summary>
    void Verify(string packFile)
    {
        var file = new FileInfo(packFile);
        var identity = (file.Name, file.Length, file.LastWriteTimeUtc);
        if (verified.ContainsKey(identity)) return;
        using var pack = new ContentPack(packFile);
        pack.Verify();
        verified[identity] = true;
    }

    /// <summary>Closes a pack; data already read from it stays usable.</summary>
    public void Unmount(string packFile)
    {
        string name = Path.GetFullPath(packFile);
        if (Array.Find(Places, p => p.Name == name) is not { } place) return;
        // Pictures that are being read ahead may come from this pack.
        BackgroundTasks.Finish();
        changed = Places.Where(p => p != place).ToArray();
        place.Dispose();
        Changed?.Invoke(place.Paths);
    }

    /// <summary>
    /// Puts files that <see cref="Zip.Prepare"/> has unpacked into their places. Packs among those replaced are opened anew.
    /// </summary>
    public void Settle(string prepared)
    {
        string folder = Path.GetDirectoryName(prepared) + Path.DirectorySeparatorChar;
        var open = Places.Select(p => p.Name).Reverse()
            .Where(pack => pack.StartsWith(folder, StringComparison.Ordinal) && File.Exists(Path.Combine(prepared, pack[folder.Length..])))
            .ToArray();
        foreach (string pack in open) Unmount(pack);
        try { Zip.Settle(prepared); }
        finally
        {
            foreach (string pack in open) Mount(pack);
        }
    }

    public void Dispose()
    {
        if (changed == null && !given.IsValueCreated) return;
        foreach (var place in Places) place.Dispose();
        changed = [];
    }

    static string[] FindPacks(string folder) => Directory.Exists(folder) ? Directory.GetFiles(folder, "*.pack").Order().ToArray() : [];
}
