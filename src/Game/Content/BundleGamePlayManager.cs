using Lobbyhop.Host.Drawing;

/// <summary>
/// The packages of the hotels. Hotel 1 comes with the game; the others are fetched, the next one in time, while the
/// player is still busy with the current one.
/// </summary>
public static class BundleGamePlayManager
{
    const string HotelFolder = "GamePlayData/Hotel", IconFolder = "hotel_icon";
    const int Tries = 3;
    const float BetweenTries = 5;

    /// <summary>Of all who have asked for one hotel.</summary>
    sealed class Callbacks
    {
        public Action<float>? Progress;
        public Action? Done, Error;
    }

    sealed class State
    {
        public readonly Dictionary<int, Callbacks> Downloading = [];
        public readonly Queue<int> Asked = [];
    }

    static readonly PerStage<State> state = new(static () => new());

    static DataDownLoad Versions => DataManager.Get().download;
    static List<ModelDownload> Rows => TableManager.Instance.tableBundleGamePlay.configs;

    public static bool IsDownloadingBundle(int hotelId) => state.Value.Downloading.ContainsKey(hotelId);

    public static ModelDownload? GetModelDownload(int hotelId) => Rows.Find(r => r.hotel_id == hotelId);

    /// <summary>There is a package for that hotel. Hotel 1 can be played without it.</summary>
    public static bool NeedDownload(int hotelId) => GetModelDownload(hotelId) is { version: not 0 };
    public static bool IsDownloaded(int hotelId) =>
        GetModelDownload(hotelId) is { version: not 0 } row && Versions.GetInt(row.file_key) > 0;

    /// <summary>Below the data folder.</summary>
    public static string GetHotelPath(int hotelId) => $"{GetModelDownload(hotelId)?.path_save ?? HotelFolder}/Hotel{hotelId}";

    /// <summary>Packages that are too old to play with.</summary>
    public static List<ModelDownload> CheckHasBundleForceUpdate() => Rows.FindAll(r => DownloadDefine.IsOutdated(r, r.require_version));

    /// <summary>Brings packages that are here up to date, without a word.</summary>
    public static void CheckHasBundleAutoUpdate()
    {
        if (Rows.FindAll(r => DownloadDefine.IsOutdated(r, r.version)) is { Count: > 0 } old) Update(old);
    }

    /// <summary>Downloads newer packages and mounts those that arrive.</summary>
    /// <param name="onEnd">Also when a download fails.</param>
    public static void Update(List<ModelDownload> rows, Action<float>? onProgress = null, Action? onEnd = null)
    {
        DownloadData.Instance.DownloadFiles(rows, End, onProgress, End);

        void End()
        {
            foreach (var row in rows) DownloadedPacks.OpenHotel(row.hotel_id);
            onEnd?.Invoke();
        }
    }

    /// <summary>Fetches and unpacks a hotel. Whoever listens to the events of packages hears how it goes, too.</summary>
    /// <param name="onProgress">Up to 100.</param>
    public static void Download(ModelDownload config, Action<float>? onProgress = null, Action? onDone = null, Action? onError = null)
    {
        int hotel = config.hotel_id;
        var downloading = state.Value.Downloading;
        bool isNew = downloading.TryAdd(hotel, new());
        var callbacks = downloading[hotel];
        callbacks.Progress += onProgress;
        callbacks.Done += onDone;
        callbacks.Error += onError;
        if (isNew) DownloadData.Instance.DownloadFiles([config], Finish, Report, Fail);

        void Finish()
        {
            if (!DownloadedPacks.OpenHotel(hotel))
            {
                Fail();
                return;
            }
            downloading.Remove(hotel);
            EventManager.Fire(new BundleDownloadCompleted(hotel));
            callbacks.Done?.Invoke();
        }

        void Report(float progress)
        {
            EventManager.Fire(new BundleDownloadingEvent(hotel, progress * 100));
            callbacks.Progress?.Invoke(progress * 100);
        }

        void Fail()
        {
            downloading.Remove(hotel);
            EventManager.Fire(new BundleDownloadError(hotel));
            callbacks.Error?.Invoke();
        }
    }

    /// <summary>After a level: far enough in the current hotel, the next one is fetched.</summary>
    public static void CheckAutoDownLoad()
    {
        int current = GamePlay.GamePlayManager.currentHotel;
        if (DataManager.Get().GetHotelLevel(current) < TableManager.Instance.tableGlobal.start_download_next_hotel_level) return;
        if (HotelDataManager.FindNextMapData(current) is not { hotel_id: var next } || next == current) return;
        if (NeedDownload(next) && !IsDownloaded(next)) Download(GetModelDownload(next)!);
    }

    /// <summary>Takes the player to a hotel, or to its card in the list while it is being fetched.</summary>
    public static void DownloadOrOpenMapHotel(int hotelId, Action? mapChangeCallBack)
    {
        if (NeedDownload(hotelId) && !IsDownloaded(hotelId))
            PopupManager.Instance.OpenPopup<NaviController>(UIConstants.UINavi, list => list.ScrollAndDownload(hotelId));
        else MapController.Instance?.OnChooseHotel(hotelId, 0, mapChangeCallBack);
    }

    /// <summary>Hotels that a mail wants to be here.</summary>
    public static void SetListHotelNeedDownLoad(IEnumerable<int> hotels)
    {
        state.Value.Asked.Clear();
        foreach (int hotel in hotels) state.Value.Asked.Enqueue(hotel);
    }

    /// <summary>One after the other. One that fails is tried again a little later, some times.</summary>
    public static void StartDownloadListHotel() => StartDownloadListHotel(Tries);

    static void StartDownloadListHotel(int tries)
    {
        var asked = state.Value.Asked;
        if (!asked.TryPeek(out int hotel)) return;
        if (tries > 0 && GetModelDownload(hotel) is { } row && !IsDownloadingBundle(hotel))
        {
            Download(row, null, Next, () => DownloadData.Instance.InvokeSafe(() => StartDownloadListHotel(tries - 1), BetweenTries));
            return;
        }
        Next();

        void Next()
        {
            // Another mail may have asked for others meanwhile.
            if (asked.TryPeek(out int first) && first == hotel) asked.Dequeue();
            StartDownloadListHotel(Tries);
        }
    }

    /// <summary>A picture by its address; it is kept as a file, so that it comes only once.</summary>
    public static void LoadHotelIcon(string url, Action<Sprite?> callBack)
    {
        string name = Md5Utils.CreateMD5Hash(url);
        if (Icon() is { } known) callBack(known);
        else DownloadManager.Download(url, IconFolder, name, null, () => callBack(Icon()), null);

        Sprite? Icon() => IOUtils.LoadSpriteFromCache(IOUtils.GetPersistentPath($"{IconFolder}/{name}"));
    }
}
