using System.IO.Compression;
using Lobbyhop.Pack;
using Lobbyhop.Pack.Checks;

namespace Lobbyhop.Tests;

public sealed class TableRulesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("rules").FullName;

    public void Dispose()
    {
        // The check makes reading strict for the whole process, and the server's replies have members that the game ignores.
        JsonUtils.IsStrict = false;
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>What the packer says of the game's content with these changes to one file.</summary>
    string Problems(string path, params (string Old, string New)[] changes)
    {
        using var workshop = new Workshop(GameContent.Folder, folder);
        string pack = Path.Combine(folder, "changed.pack");
        using (var zip = ZipFile.Open(pack, ZipArchiveMode.Create))
        using (var file = new StreamWriter(zip.CreateEntry(path).Open()))
            file.Write(changes.Aggregate(workshop.Content.ReadText(path)!, (text, change) => text.Replace(change.Old, change.New)));
        workshop.Content.Mount(pack);
        return string.Join('\n', new TableCheck().Run(workshop).Select(problem => problem.Text));
    }

    [Fact]
    public void A_quest_that_names_what_does_not_exist_fails_the_build()
    {
        string problems = Problems("tables/table_chapter.json", ("\"hotel\": 4", "\"hotel\": 9"), ("\"item_id\": 2", "\"item_id\": 66"),
            ("cocoa", "coffee"), ("\"fashion_id\": 4", "\"fashion_id\": 44"), ("\"game_id\": 3", "\"game_id\": 7"));

        Assert.All(["no hotel 9", "no item 66", "no 'coffee'", "no outfit 44", "no mini-game 7"], says => Assert.Contains(says, problems));
    }

    [Fact]
    public void A_quest_for_a_dear_outfit_fails_the_build() =>
        Assert.Contains("outfit 11 is not", Problems("tables/table_chapter.json", ("\"fashion_id\": 5", "\"fashion_id\": 11")));

    [Fact]
    public void A_villa_whose_prices_do_not_fit_its_gifts_and_the_levels_fails_the_build()
    {
        string problems = Problems("decoration/Decorate1/ItemDatas.json", ("\"card_require\": 1,", "\"card_require\": 100,"));

        Assert.All(["The tutorial decorates", "The gifts of stage 1", "all levels together"], says => Assert.Contains(says, problems));
    }

    [Theory]
    [InlineData("tables/table_bundle.json", "259200", "InfiniteLives")]
    [InlineData("tables/table_tulip_pack.json", "28800", "HEART_TULIP")]
    [InlineData("server/data/events.json", "10800", "InfiniteLives")]
    public void Unlimited_hearts_above_their_cap_fail_the_build(string path, string seconds, string type) =>
        Assert.Contains($"9000000 seconds of {type}", Problems(path, (seconds, "9000000")));
}
