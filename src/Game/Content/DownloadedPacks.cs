using GamePlay;

/// <summary>Packs that came after the game did. What they hold goes before what the game came with.</summary>
public static class DownloadedPacks
{
    static TableManager Tables => TableManager.Instance;
    static DataDownLoad Versions => DataManager.Get().download;

    /// <summary>Looks for damage on another thread, so that opening the packs does not stall the start screen.</summary>
    public static Task VerifyAll()
    {
        var content = Stage.Current.Content;
        string? folder = Stage.Current.Options.DataFolder;
        return Directory.Exists(folder) ? Task.Run(() => content.VerifyAhead(folder)) : Task.CompletedTask;
    }

    /// <summary>At the start, when the tables are there that name them.</summary>
    public static void Open()
    {
        if (Versions.GetInt("general") >= DownloadDefine.DefaultVersion) Open("general", "GamePlayData/General/general.pack");
        if (Versions.GetInt("BundleUI") >= DownloadDefine.DefaultVersion)
            foreach (string pack in Tables.tableBundleUi.GetAllConfig().Select(b => b.downloadPath).Distinct()) Open("BundleUI", pack);
        // Those that are too old to play with are opened once they are up to date.
        foreach (var row in Tables.tableBundleGamePlay.configs.Where(static row => !DownloadDefine.IsOutdated(row, row.require_version)))
            OpenHotel(row.hotel_id);
        OpenHotel(Tables.tableEventTulip.bundle_game_play.hotel_id);
    }

    /// <summary>False if no usable package is here. In place of one that was no good, the map fetches a new one.</summary>
    public static bool OpenHotel(int hotelId)
    {
        string pack = $"{BundleGamePlayManager.GetHotelPath(hotelId)}/hotel{hotelId}.pack";
        bool isDownloaded = APIManager.CheckHotelIsDownloaded(hotelId);
        if (isDownloaded && Open(APIManager.KeyOf(hotelId), pack)) return true;
        if (!isDownloaded && !File.Exists(IOUtils.GetPersistentPath(pack))) return false;
        APIManager.DeleteKeyHotelDownloaded(hotelId);
        GameEventManager.Instance.SetChooseData();
        return false;
    }

    /// <summary>A mini-game's layouts and pictures. False if the pack is missing, damaged or not for this game.</summary>
    public static bool OpenMiniGame(string pack) => Mount(pack, damaged: File.Delete);

    public static void OpenDecoration(int areaId)
    {
        string key = $"bundle_deco{areaId}";
        if (Versions.GetInt(key) >= DownloadDefine.DefaultVersion) Mount(DecorationPack(areaId), damaged: _ => Versions.SetInt(key, 0));
    }

    /// <summary>Goes back to the game's own files. False if there is no downloaded package.</summary>
    public static bool CloseDecoration(int areaId)
    {
        if (IOUtils.GetPersistentPath(DecorationPack(areaId)) is not { } file || !File.Exists(file)) return false;
        Stage.Current.Content.Unmount(file);
        return true;
    }

    static string DecorationPack(int areaId) => $"DecorateData/Decorate{areaId}/decorate{areaId}.pack";

    /// <summary>A popup of the server comes in a pack that is named after its address.</summary>
    public static bool OpenEventPopup(string address) =>
        Mount($"{EventPopupManager.EVENT_POPUP_PATH}/{Md5Utils.CreateMD5Hash(address)}", damaged: File.Delete);

    static bool Open(string key, string pack) => Mount(pack, damaged: _ =>
    {
        Versions.SetInt(key, 0);
        Versions.SetInt(DownloadDefine.RemoteKey, 0);
    });

    static bool Mount(string pack, Action<string> damaged)
    {
        if (IOUtils.GetPersistentPath(pack) is not { } file || !File.Exists(file)) return false;
        var content = Stage.Current.Content;
        try
        {
            RequireReadable(content.Mount(file));
            return true;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error(e, pack);
            content.Unmount(file);
            damaged(file);
            return false;
        }
    }

    /// <summary>The layouts of an older or newer version may name things that this game does not know.</summary>
    static void RequireReadable(IEnumerable<string> paths)
    {
        foreach (string path in paths.Where(static path => path.StartsWith("layouts/")))
            if (Stage.Current.Layouts.CheckFile(path).Problems is [var problem, ..]) throw new InvalidDataException(problem.ToString());
    }
}
