/// <summary>The files behind the tables: those that came with the game, and newer ones that were downloaded.</summary>
public static class TableBase
{
    public static string GetConfigRemoteText(string fileName)
    {
        string? path = IOUtils.GetPersistentPath("game_config/" + fileName);
        return File.Exists(path) ? EncryptUtils.DecryptStringDefault(File.ReadAllText(path)) : throw Missing("REMOTE", fileName);
    }

    public static string GetConfigLocalText(string fileName) =>
        DataFiles.ReadText("tables/" + fileName) ?? throw Missing("LOCAL", fileName);

    static FileNotFoundException Missing(string which, string fileName) =>
        new($"file {which} config cannot be NULL: {fileName}");
}
