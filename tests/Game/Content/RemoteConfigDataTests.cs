/*
 * Checks which files RemoteConfigData lists for download, and what it falls back on when
 * remote_config.json cannot be used. Parse writes the text into the game's data folder and reads
 * it with a new RemoteConfigData; null writes nothing, which gives the case of a missing file.
 */
namespace Lobbyhop.Tests;

public sealed class RemoteConfigDataTests : IDisposable
{
    readonly InterfaceGame game = new();

    public void Dispose() => game.Dispose();

    RemoteConfigData Parse(string? text)
    {
        if (text != null) File.WriteAllText(Path.Combine(game.DataFolder, "remote_config.json"), text);
        var manifest = new RemoteConfigData();
        manifest.Parse();
        return manifest;
    }

    [Fact]
    public void Only_files_that_were_downloaded_before_are_outdated_or_forced()
    {
        (string Key, int Stored)[] files = [("never", 0), ("too old", 2), ("old", 3), ("current", 5)];
        foreach (var (key, stored) in files) DataManager.Get().download.SetInt(key, stored);
        // Version 5 is current and 3 is required: stored 2 is outdated and forced, 3 only
        // outdated, 5 neither. Stored 0 means never downloaded and is left out of both lists.
        var manifest = Parse(JsonUtils.SerializeObject(files.Select(f => new { file_key = f.Key, version = 5, require_version = 3 })));

        Assert.Equal(["too old", "old"], manifest.GetListFileNeedDownload()!.Select(row => row.file_key));
        Assert.Equal(["too old"], manifest.GetListFileForceDownload()!.Select(row => row.file_key));
        // With nothing to list the result is null, not an empty list.
        Assert.Null(Parse("[]").GetListFileNeedDownload());
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("[{")]
    [InlineData("[null]")]
    public void A_missing_or_damaged_file_gives_the_built_in_manifest(string? text)
    {
        Assert.Contains(Parse(text).listModelDownload, row => row.file_key == "game_config");
        // Single demands exactly one logged error for each bad file.
        Assert.StartsWith("RemoteConfigData :", Assert.Single(LoggedErrors.Take()));
    }
}
