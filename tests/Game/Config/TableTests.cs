/*
 * Checks which set of tables the game loads, the built-in or the downloaded one, and that
 * encrypted data files keep their format. The stage works on a temporary folder, which is deleted
 * after the stage is disposed. Tables and their version must be in place before TableManager.Init,
 * which makes the choice.
 */
namespace Lobbyhop.Tests;

public sealed class TableTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly Stage stage;

    public TableTests() => stage = new Stage(new StageOptions { DataFolder = folder, Content = Lobbyhop.Host.Storage.Content.OfProgram });

    public void Dispose()
    {
        stage.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Version 10507001 is taken and 10507000 is not, so the downloaded set must be newer and not
    /// just as new. One missing or damaged table brings back the whole built-in set.
    /// </summary>
    [Theory]
    [InlineData(10507001, "", "downloaded", 0)]
    [InlineData(10507000, "", "built in", 0)]
    [InlineData(10507001, "missing", "built in", 1)]
    [InlineData(10507001, "damaged", "built in", 1)]
    public void Newer_tables_count_only_as_a_whole(int version, string fault, string expected, int logged)
    {
        Directory.CreateDirectory(Path.Combine(folder, "game_config"));
        foreach (string source in Directory.GetFiles(Path.Combine(GameContent.Folder, "tables")))
        {
            string text = File.ReadAllText(source);
            // Hotel 99 marks the downloaded set, as the built-in table begins with hotel 1.
            if (source.EndsWith("table_map.json")) text = """[{ "hotel_id": 99 }]""";
            if (source.EndsWith("table_halloween.json") && fault == "damaged") text = "[";
            File.WriteAllText(Path.Combine(folder, "game_config", Path.GetFileName(source)), EncryptUtils.EncryptStringDefault(text));
        }
        // A table other than the marked one is missing, so hotel 1 afterwards proves that the
        // sound tables were dropped as well.
        if (fault == "missing") File.Delete(Path.Combine(folder, "game_config", "table_chat.json"));
        DataManager.Get().download.SetInt("game_config", version);

        TableManager.Instance.Init();
        Assert.Equal(expected == "downloaded" ? 99 : 1, TableManager.Instance.tableMap.datas[0].hotel_id);
        Assert.Equal(logged, LoggedErrors.Take().Count(e => e.StartsWith("msg : ")));
    }

    [Fact]
    public void Data_files_can_be_read_by_whoever_knows_password_and_salt()
    {
        using var bare = new Stage(new StageOptions { Content = [] });
        const string text = """{"gäste":[1,2]}""";
        // Pins the exact output: another key derivation, mode or text encoding would fail here,
        // even if it could read back its own output.
        Assert.Equal("SSKFdKgEezj6LW3XkdwwORDbjV8XA8gwqrMLAjs8Xqc=", EncryptUtils.EncryptText(text, "pass"));
        Assert.Equal(text, EncryptUtils.DecryptText(EncryptUtils.EncryptText(text, "pass"), "pass"));
        Assert.ThrowsAny<Exception>(() => EncryptUtils.DecryptText(EncryptUtils.EncryptText(text, "pass"), "word"));

        // The same text and password give different results, yet both can be read with the
        // password alone, so the salt travels with the text.
        string[] salted = [EncryptUtils.EncryptStringRandom(text, "pass"), EncryptUtils.EncryptStringRandom(text, "pass")];
        Assert.NotEqual(salted[0], salted[1]);
        Assert.All(salted, cipher => Assert.Equal(text, EncryptUtils.DecryptStringRandom(cipher, "pass")));
        Assert.Equal(EncryptUtils.GetSaltLength(), EncryptUtils.GetRandomBytes().Length);
    }
}
