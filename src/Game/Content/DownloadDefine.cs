using Newtonsoft.Json;

/// <summary>
/// Content that changes without a new version of the game. A list of files, the manifest, tells the newest version of each;
/// what has been fetched is remembered by version, and 0 means what the game came with.
/// </summary>
public static class DownloadDefine
{
    /// <summary>The version of what the game came with.</summary>
    public const int DefaultVersion = 10507000;
    public const string RemoteKey = "remote_config157";
    const string Descriptor = "remote_db_android_live", BuiltIn = "remote_config/remote_config.json";

    static DataDownLoad Versions => DataManager.Get().download;

    /// <summary>Fetches whatever is newer than what is here, then goes on, whether that went well or not.</summary>
    public static void GetRemoteData(Action onFinish)
    {
        var descriptor = GameUtils.HasInternet() ? ReadDescriptor() : null;
        int stored = Versions.GetInt(RemoteKey);
        if (descriptor == null) CheckHasFileToDownload(ReadBuiltIn(), onFinish);
        else if (stored == descriptor.version) onFinish();
        else
        {
            DownloadData.Instance.DownloadFiles([descriptor],
                () => CheckHasFileToDownload(ReadDownloaded(descriptor), onFinish, () => Versions.SetInt(RemoteKey, stored)),
                onError: () => CheckHasFileToDownload(stored == 0 ? ReadBuiltIn() : ReadDownloaded(descriptor), onFinish));
        }
    }

    static ModelDownload? ReadDescriptor()
    {
        try
        {
            string json = RemoteServicesController.GetRemoteConfigValue(Descriptor);
            if (JsonUtils.DeserializeObject<ModelDownload>(json) is { } descriptor) return descriptor;
            // Without the remote parameters there is no value yet.
            Log.Info("get remote fail");
        }
        catch (JsonException e)
        {
            Log.Error(e, "get remote fail");
        }
        return null;
    }

    /// <summary>The manifest that the game came with.</summary>
    public static List<ModelDownload> ReadBuiltIn() =>
        JsonUtils.DeserializeObject<List<ModelDownload>>(Stage.Current.Content.ReadText(BuiltIn)!)!;

    static List<ModelDownload> ReadDownloaded(ModelDownload descriptor)
    {
        try
        {
            string? file = IOUtils.GetPersistentPath($"{descriptor.path_save}/{descriptor.file_name}");
            if (file != null && JsonUtils.DeserializeObject<List<ModelDownload>>(File.ReadAllText(file)) is { Count: > 0 } rows
                && !rows.Contains(null!)) return rows;
            Log.Error("ReadConfigFromDownloadPath exception nothing is listed");
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error("ReadConfigFromDownloadPath exception " + e);
        }
        return ReadBuiltIn();
    }

    /// <param name="onIncomplete">Something is still missing: the same manifest has to be looked at again at the next start.</param>
    static void CheckHasFileToDownload(List<ModelDownload> rows, Action onFinish, Action? onIncomplete = null)
    {
        GameAnalytics.SetAnalyticsProperty("RM_CONFIG_ID", rows[0].property);
        var newer = rows.FindAll(r => r.version > DefaultVersion && r.version > Versions.GetInt(r.file_key));
        if (newer.Count == 0)
        {
            onFinish();
            return;
        }
        DownloadData.Instance.DownloadFiles(newer, onFinish, DownloadDataScene.ShowDownload, () =>
        {
            onIncomplete?.Invoke();
            onFinish();
        });
    }

    /// <summary>The copy that is here is too old to play with. What never was fetched is no such copy.</summary>
    public static bool CheckFileIsForce(ModelDownload row) =>
        Versions.GetInt(row.file_key) is > 0 and var stored && stored < row.require_version;

    /// <summary>
    /// Whether a package is older than that version. One that was never fetched is not, but for that of hotel 1 or area 1,
    /// which is here from the beginning.
    /// </summary>
    public static bool IsOutdated(ModelDownload row, int version)
    {
        int stored = Versions.GetInt(row.file_key);
        return stored < version && (stored > 0 || row.hotel_id == 1 && version > DefaultVersion);
    }

    public static void SetKeyDownload(ModelDownload row)
    {
        Versions.SetInt(row.file_key, row.version);
        foreach (string key in row.list_key) Versions.SetInt(key, row.version);
    }
}
