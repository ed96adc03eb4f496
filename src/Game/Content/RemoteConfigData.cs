using Newtonsoft.Json;

/// <summary>The manifest in the data folder, and which of the files that were downloaded before it makes out of date.</summary>
public sealed class RemoteConfigData
{
    const string FileName = "remote_config.json";

    public List<ModelDownload> listModelDownload = [];

    /// <summary>Falls back to the built-in manifest if the file is missing or damaged.</summary>
    public void Parse()
    {
        try
        {
            listModelDownload = ReadFile();
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            listModelDownload = DownloadDefine.ReadBuiltIn();
            Log.Error("RemoteConfigData :" + e);
        }
    }

    static List<ModelDownload> ReadFile()
    {
        string? file = IOUtils.GetPersistentPath(FileName);
        if (!File.Exists(file)) throw new FileNotFoundException($"Don't have {FileName} in persistent data file");
        return JsonUtils.DeserializeObject<List<ModelDownload>>(File.ReadAllText(file)) is { } rows && !rows.Contains(null!)
            ? rows
            : throw new JsonException($"{FileName} is not a list of files.");
    }

    /// <summary>The downloaded files that have a newer version. Null if the manifest is empty.</summary>
    public List<ModelDownload>? GetListFileNeedDownload() =>
        Rows(static row => DataManager.Get().download.GetInt(row.file_key) is not 0 and var stored && stored < row.version);

    /// <summary>The downloaded files that are too old to play with. Null if the manifest is empty.</summary>
    public List<ModelDownload>? GetListFileForceDownload() => Rows(DownloadDefine.CheckFileIsForce);

    List<ModelDownload>? Rows(Predicate<ModelDownload> match) => listModelDownload.Count == 0 ? null : listModelDownload.FindAll(match);
}
