/*
 * Unpacks small archives over a hotel folder in a temporary directory and compares what is on disk
 * afterwards. The constructor lays down two files with the text "old", archives carry the text
 * "new", and State turns the whole tree into one string, so a single comparison shows what was
 * replaced, kept or added. Unpacking has two steps, Prepare and then Settle; Resume deals with
 * what a killed run left between them.
 */
using System.IO.Compression;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

public sealed class ZipTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    /// <summary>
    /// Lies two levels below the temporary folder, so that a file written to "../rows" still lands
    /// where State finds it and Dispose deletes it.
    /// </summary>
    string Hotel => Path.Combine(folder, "data", "hotel");

    public ZipTests()
    {
        Directory.CreateDirectory(Hotel);
        File.WriteAllText(Path.Combine(Hotel, "rows"), "old");
        File.WriteAllText(Path.Combine(Hotel, "other"), "old");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    string Archive(params string[] names)
    {
        string archive = Path.Combine(folder, "new.zip");
        using var zip = ZipFile.Open(archive, ZipArchiveMode.Create);
        foreach (string name in names)
            using (var writer = new StreamWriter(zip.CreateEntry(name).Open())) writer.Write("new");
        return archive;
    }

    void Unpack(string archive) => Zip.Settle(Zip.Prepare(archive, Hotel));

    /// <summary>
    /// Paths are relative to the hotel, so a file that escaped would show up as "../rows=new".
    /// Ordinal order makes the string independent of the file system and the culture.
    /// </summary>
    string State() => string.Join(" ", Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(f => !f.EndsWith(".zip"))
        .Select(f => Path.GetRelativePath(Hotel, f).Replace('\\', '/') + "=" + File.ReadAllText(f)).Order(StringComparer.Ordinal));

    [Fact]
    public void Files_of_the_same_name_are_replaced_and_others_stay()
    {
        Unpack(Archive("rows", "deep/er/picture", "empty/"));
        Assert.Equal("deep/er/picture=new other=old rows=new", State());
    }

    [Theory]
    [InlineData("../rows")]
    [InlineData("a/../../rows")]
    [InlineData("..\\rows")]
    [InlineData("C:\\rows")]
    public void Nothing_is_written_outside_or_half(string hostile)
    {
        // The harmless "rows" comes first: were entries written straight into the hotel, it would
        // already read "new" when the bad name is met.
        Assert.Throws<InvalidDataException>(() => Unpack(Archive("rows", hostile)));
        Assert.Equal("other=old rows=old", State());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_small_archive_cannot_fill_the_disk(bool hidesItsSize)
    {
        // The empty archive only supplies the path; File.Create then truncates it.
        string archive = Archive();
        using (var zip = new ZipArchive(File.Create(archive), ZipArchiveMode.Create))
        using (var zeros = zip.CreateEntry("zeros", CompressionLevel.Fastest).Open())
        {
            byte[] megabyte = new byte[1 << 20];
            for (int i = 0; i < 257; i++) zeros.Write(megabyte);
        }
        if (hidesItsSize)
        {
            byte[] all = File.ReadAllBytes(archive);
            // The last occurrence of the true length, 257 << 20, is in the central directory at
            // the archive's end. Overwriting it makes the entry claim 3 bytes.
            BitConverter.GetBytes(3).CopyTo(all, all.AsSpan().LastIndexOf(BitConverter.GetBytes(257 << 20)));
            File.WriteAllBytes(archive, all);
        }
        // An exception is allowed but not required. What counts is that the hotel holds nothing
        // longer than the three letters of "old".
        Record.Exception(() => Unpack(archive));
        Assert.All(new DirectoryInfo(Hotel).GetFiles("*", SearchOption.AllDirectories), file => Assert.Equal(3, file.Length));
    }

    [Fact]
    public void A_cut_off_archive_changes_nothing()
    {
        string archive = Archive("rows", "more");
        byte[] all = File.ReadAllBytes(archive);
        for (int length = 0; length < all.Length; length += 7)
        {
            File.WriteAllBytes(archive, all[..length]);
            Assert.Throws<InvalidDataException>(() => Unpack(archive));
        }
        Assert.Equal("other=old rows=old", State());
    }

    [Theory]
    [InlineData("new.zip.unpacking", "other=old rows=old")]
    [InlineData("new.zip.unpacked", "more=new other=old rows=new")]
    public void A_kill_leaves_all_of_it_or_nothing(string state, string expected)
    {
        string left = Path.Combine(Hotel, state);
        Directory.CreateDirectory(left);
        foreach (string name in new[] { "rows", "more" }) File.WriteAllText(Path.Combine(left, name), "new");
        Zip.Resume(folder);
        Assert.Equal(expected, State());
    }
}
