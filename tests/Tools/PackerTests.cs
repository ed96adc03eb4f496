/*
 * Runs the packer and its checks on small content folders in a temporary directory and reads back
 * the packs and the problems told. A test writes its sources with Write, then calls Pack or runs a
 * check on a Workshop of its own. Sources, packs and the workshop's kept folder lie side by side,
 * so a second Pack in the same test meets what the first one left.
 */
using System.IO.Compression;
using Lobbyhop.Pack;
using Lobbyhop.Pack.Checks;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Tests;

public sealed class PackerTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees the files of another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("packer").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    string Sources => Path.Combine(folder, "content");
    string Packs => Path.Combine(folder, "packs");

    /// <summary>
    /// The path is relative to Sources. Missing folders are made, and an existing file is
    /// overwritten, which is how tests change content between two builds.
    /// </summary>
    void Write(string path, string text)
    {
        string file = Path.Combine(Sources, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>
    /// Opens a new Workshop each time, as a separate build would, so only what is on disk carries
    /// over.
    /// </summary>
    void Pack()
    {
        using var workshop = new Workshop(Sources, Path.Combine(folder, "kept"));
        new Packer(Sources, Packs, [new Capitals()]).Run(workshop);
    }

    /// <summary>
    /// Gives each entry as "path=text", in the order of the archive, so that one comparison covers
    /// names, contents and count.
    /// </summary>
    string[] Entries(string pack)
    {
        using var zip = ZipFile.OpenRead(Path.Combine(Packs, pack));
        return zip.Entries.Select(e => e.FullName + "=" + new StreamReader(e.Open()).ReadToEnd()).ToArray();
    }

    [Fact]
    public void Terms_that_a_language_lacks_fail_the_build_and_those_that_nobody_uses_are_told()
    {
        // 'shown' is missing in German, 'only_here' in English, and the German 'notice' lacks
        // {[NAME]}. 'Loading/tip_77' is in both languages and must cause no message, although no
        // layout here names it.
        Write("texts/English/a.json", """{ "notice": "Hello {[NAME]}", "Loading/tip_77": "Seven", "shown": "", "no_use": "" }""");
        Write("texts/German/b.json", """{ "notice": "Hallo", "Loading/tip_77": "Sieben", "no_use": "", "only_here": "" }""");
        Write("layouts/Map/A.xml", "<text term='shown'/>");
        using var workshop = new Workshop(Sources, Path.Combine(folder, "kept"));
        Assert.Equal(["'shown' has no German text.", "'notice' has other parameters than in English.", "'only_here' has no English text."],
            new TextCheck().Run(workshop).Select(p => p.Text));
        // 'no_use' stands in both languages, so only this check tells of it, and as a warning.
        Assert.Equal([("Nobody uses 'no_use'.", true)], new UnusedTextCheck().Run(workshop).Select(p => (p.Text, p.IsWarning)));
    }

    [Fact]
    public void Each_folder_becomes_a_pack_and_steps_change_what_they_take()
    {
        Write("tables/a.json", "{}");
        Write("tables/README.md", "for people");
        Write("texts/de/hello.txt", "hallo");
        Pack();
        // The README stays out of the pack, and the JSON file, which no step takes, goes in
        // unchanged.
        Assert.Equal(["tables/a.json={}"], Entries("tables.pack"));
        Assert.Equal(["texts/de/hello.loud=HALLO"], Entries("texts.pack"));
    }

    [Fact]
    public void A_picture_that_is_cut_off_is_named_with_its_line()
    {
        Write("art/whole.svg", "<svg xmlns='http://www.w3.org/2000/svg'/>");
        Write("art/cut.svg", "<svg xmlns='http://www.w3.org/2000/svg'>\n<path d='M0");
        using var workshop = new Workshop(Sources, Path.Combine(folder, "kept"));
        // Single also proves that the whole picture causes no problem.
        var problem = Assert.Single(new Packer(Sources, Packs, [new ReadPictures()]).Run(workshop));
        Assert.Equal(("art/cut.svg", 2), (problem.File, problem.Line));
        // A problem keeps packs from being written, yet the folder must exist, or GetFiles would
        // throw.
        Assert.Empty(Directory.GetFiles(Packs));
    }

    [Fact]
    public void Only_packs_with_changes_are_made_anew_and_old_ones_go()
    {
        Write("tables/a.json", "1");
        Write("texts/a.txt", "a");
        Write("gone/a.txt", "a");
        Pack();
        // With an old date on each pack, one that is written again stands out by its year, however
        // quickly the two builds follow each other.
        foreach (var pack in Directory.GetFiles(Packs)) File.SetLastWriteTimeUtc(pack, new DateTime(2020, 1, 1));
        Write("tables/a.json", "23");
        Directory.Delete(Path.Combine(Sources, "gone"), recursive: true);
        Pack();
        Assert.Equal(["tables.pack"],
            Directory.GetFiles(Packs).Where(p => File.GetLastWriteTimeUtc(p).Year > 2020).Select(Path.GetFileName));
        // The pack of the deleted folder has to go, while the unchanged one stays.
        Assert.Equal(["tables.pack", "texts.pack"], Directory.GetFiles(Packs).Select(Path.GetFileName).Order());
        Assert.Equal(["tables/a.json=23"], Entries("tables.pack"));
    }

    /// <summary>What the server tells of a package: its entry in a list of downloads, and the address of a popup.</summary>
    (int Version, string Popup) Offer()
    {
        // The version and the popup's final address are read from the packed copy of remote.json,
        // so packing has to come first.
        Pack();
        var offer = JObject.Parse(File.ReadAllText(Path.Combine(Packs, "server/remote.json")));
        return ((int)offer["hotel"]!["version"]!, (string)offer["popup"]!);
    }

    [Fact]
    public void A_package_gets_a_higher_version_whenever_its_content_changes_and_only_then()
    {
        Write("server/remote.json", """{ "hotel": { "path_download": "/content/Hotel2.zip" }, "popup": "/popups/Sale.zip" }""");
        Write("layouts/EventPopups/Sale.xml", "<object/>");
        Write("layouts/Hotels/hotel2.xml", "<object>\n</object>");
        var first = Offer();
        Assert.True(first.Version > DownloadDefine.DefaultVersion);
        Assert.Equal(first, Offer());

        // Another machine, with the line endings of another system.
        Directory.Delete(Packs, recursive: true);
        // Only the line endings differ from the first build. The packs are gone, but the file of
        // versions lies among the sources and survives.
        Write("layouts/Hotels/hotel2.xml", "<object>\r\n</object>");
        Assert.Equal(first, Offer());

        Write("layouts/Hotels/hotel2.xml", "<object/>");
        var second = Offer();
        Assert.True(second.Version > first.Version);
        // The popup's address follows its own content, so a change to the hotel leaves it alone.
        Assert.Equal(first.Popup, second.Popup);

        // A merge keeps the lines of both branches, here as a conflict that nobody has solved.
        string versions = Path.Combine(Sources, PackageVersions.FileName);
        // If the last version was N, the added line claims N + 5 for other content. The next
        // version must top both, hence N + 6, and the file is then back to one line for each of
        // the two packages.
        File.AppendAllText(versions, $"=======\n/content/Hotel2.zip {second.Version + 5} of-the-other-branch\n>>>>>>> other\n");
        Assert.Equal(second.Version + 6, Offer().Version);
        Assert.Equal(2, File.ReadLines(versions).Count());

        // The popup's layout is the same as before; a new file in its art folder is enough to
        // change the address.
        Write("art/EventPopups/Sale/sign.txt", "new");
        Assert.NotEqual(first.Popup, Offer().Popup);
    }

    /// <summary>
    /// Replaces each .txt file by a .loud file in capitals, so that a test can see both the new
    /// name and the new content in the pack.
    /// </summary>
    sealed class Capitals : IPackStep
    {
        public bool Takes(string path) => path.EndsWith(".txt");

        public IEnumerable<PackedFile> Make(string path, Workshop workshop) =>
            [new(Path.ChangeExtension(path, ".loud"),
                System.Text.Encoding.UTF8.GetBytes(workshop.Content.ReadText(path)!.ToUpperInvariant()))];
    }
}
