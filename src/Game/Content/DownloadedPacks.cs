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
        foreach (var row in Tables.tableBundleGamePlay.configs) OpenHotel(row.hotel_id);
        OpenHotel(Tables.tableEventTulip.bundle_game_play.hotel_id);
    }

    /// <summary>A package that is no good will be fetched again.</summary>
    public static void OpenHotel(int hotelId)
    {
        if (APIManager.CheckHotelIsDownloaded(hotelId)
            && !Open(APIManager.KeyOf(hotelId), $"{BundleGamePlayManager.GetHotelPath(hotelId)}/hotel{hotelId}.pack"))
            APIManager.DeleteKeyHotelDownloaded(hotelId);
    }

    /// <summary>A mini-game's layouts and pictures. False if the pack is missing or damaged.</summary>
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
        try
        {
            Stage.Current.Content.Mount(file);
            return true;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error(e, pack);
            damaged(file);
            return false;
        }
    }
}
