/*
 * Checks how content is found across folders and zip packs, and how packs are verified before they
 * are mounted. Places given to the constructor are searched in order, and a mounted pack goes
 * before them until it is unmounted. Each test writes its packs into a temporary folder of its
 * own, which is deleted at the end.
 */
using System.IO.Compression;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

public sealed class ContentTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Writes a zip with the given entries and returns its path. The archive is closed when the
    /// method returns, so the caller finds a complete file.
    /// </summary>
    string Pack(string name, params (string Path, string Text)[] files)
    {
        string pack = Path.Combine(folder, name);
        using var zip = ZipFile.Open(pack, ZipArchiveMode.Create);
        foreach (var (path, text) in files)
            using (var writer = new StreamWriter(zip.CreateEntry(path).Open())) writer.Write(text);
        return pack;
    }

    [Fact]
    public void The_first_place_wins_and_a_mounted_pack_comes_before_all()
    {
        Directory.CreateDirectory(Path.Combine(folder, "plain/tables"));
        File.WriteAllText(Path.Combine(folder, "plain/tables/Map.json"), "folder");
        string built = Pack("built.pack", ("tables/map.json", "pack"), ("tables/shop.json", "shop"));
        string newer = Pack("newer.pack", ("Tables/MAP.json", "newer"));
        using var content = new Content([Path.Combine(folder, "plain"), built]);

        // Asked for in another case than on disk: names match without regard to capitals, even on
        // systems where files do not.
        Assert.Equal("folder", content.ReadText("tables/map.JSON"));
        // Map is in both places but listed once, spelled as in the place that wins.
        Assert.Equal(["tables/Map.json", "tables/shop.json"], content.List("tables"));
        content.Mount(newer);
        Assert.Equal("newer", content.ReadText("tables/map.json"));
        content.Unmount(newer);
        Assert.Equal("folder", content.ReadText("tables/map.json"));
        Assert.Null(content.Read("tables/none.json"));
    }

    /// <summary>Pictures are read on other threads, which may have looked into the pack just before.</summary>
    [Fact]
    public void A_pack_that_was_closed_has_nothing_more()
    {
        var pack = new ContentPack(Pack("newer.pack", ("a.txt", "a")));
        pack.Dispose();
        // A late read reports false instead of throwing.
        Assert.False(pack.Read("a.txt", static size => new byte[size]));
    }

    [Fact]
    public void A_damaged_pack_is_refused_and_changes_nothing()
    {
        string whole = Pack("whole.pack", ("a.txt", "a"));
        string cut = Path.Combine(folder, "cut.pack");
        // A zip ends with the record that locates its directory, at least 22 bytes long. Without
        // the last 9 it is incomplete.
        File.WriteAllBytes(cut, File.ReadAllBytes(whole)[..^9]);
        using var content = new Content([whole]);
        // The damaged pack is in this folder too. The check ahead must not throw; the refusal
        // comes with Mount.
        content.VerifyAhead(folder);
        Assert.Contains("cut.pack is damaged", Assert.Throws<InvalidDataException>(() => content.Mount(cut)).Message);
        Assert.Equal("a", content.ReadText("a.txt"));
    }

    [Fact]
    public void A_pack_that_changed_after_its_check_is_checked_again()
    {
        // Enough text that the middle of the file falls into the packed data and not into a zip
        // header.
        string file = Pack("newer.pack", ("a.txt", string.Join(' ', Enumerable.Range(0, 500))));
        using var content = new Content([]);
        content.VerifyAhead(folder);
        byte[] bytes = File.ReadAllBytes(file);
        bytes[bytes.Length / 2] ^= 1;
        File.WriteAllBytes(file, bytes);
        // The length is unchanged and both writes may fall into one tick of the file clock, so the
        // time is moved to make the change visible.
        File.SetLastWriteTimeUtc(file, File.GetLastWriteTimeUtc(file).AddMinutes(1));
        Assert.Throws<InvalidDataException>(() => content.Mount(file));
    }

    [Fact]
    public void The_build_puts_the_packs_beside_the_program()
    {
        using var content = new Content(Content.OfProgram);
        Assert.True(content.Has("art/interface/kit/panel.svg"));
    }
}
