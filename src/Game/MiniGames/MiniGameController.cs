/// <summary>Fetches, starts and ends the mini-games. A running game lies over the map, without the top bar.</summary>
public sealed class MiniGameController : SingletonPersistent<MiniGameController>
{
    const string NoticeDay = "day_noti";

    /// <summary>What the start of the program has queued for download.</summary>
    readonly List<ModelDownload> listFileDownload = [];
    Node root = null!;
    MiniGameScreen? game;
    MiniGameModel? currentModelGame;

    /// <summary>The name in reports of the game that runs, or ran last.</summary>
    public static string GameName => Instance.currentModelGame?.game_name ?? "";

    static DataDownLoad Versions => DataManager.Get().download;
    static TopBarManager TopBar => TopBarManager.Instance;

    protected override void OnRegister() => root = new Node("root", Node)
    {
        SizeDelta = new(View.Width, View.Height),
        Scale = new(View.CanvasScale),
        Layer = Layer.Screen,
        Order = 1,
    };

    public bool IsPlaying() => game is { Alive: true };

    /// <summary>Fetches all games that are newer than those here, so that they can be played at once.</summary>
    public static void CheckHasFileToDownload()
    {
        var queue = Instance.listFileDownload;
        var games = TableManager.Instance.tableMiniGame.config;
        queue.AddRange(games.Where(g => GetVersionDownload(g) < g.bundle_download.version).Select(g => g.bundle_download));
        if (queue.Count > 0) DownloadData.Instance.DownloadFiles(queue, onError: queue.Clear);
    }

    public static int GetVersionDownload(MiniGameModel model) => Versions.GetInt(model.bundle_download.file_key);
    public static bool CheckFileDownloaded(MiniGameModel model) => GetVersionDownload(model) > 0;
    public static bool CheckFileIsDownloading(ModelDownload entry) => Instance.listFileDownload.Contains(entry);

    public static void SaveDayClickNoti() =>
        DataManager.Get().minigame.SetString(NoticeDay, DateTimeUtils.GetStringFormatExact(Stage.Current.Clock.DeviceNow));

    /// <summary>The map's button calls for a visit once in 24 hours.</summary>
    public static bool CheckHasNoti()
    {
        string text = DataManager.Get().minigame.GetString(NoticeDay, "");
        DateTime visit = default;
        return text == "" || DateTimeUtils.TryParseExact(text, ref visit) && (Stage.Current.Clock.DeviceNow - visit).Days >= 1;
    }

    /// <summary>False if the game cannot be loaded. The player is told, and the package can be fetched again.</summary>
    public bool InitGame(MiniGameModel model, bool playPromote)
    {
        currentModelGame = model;
        if (Load(model) is not { } loaded)
        {
            Versions.SetInt(model.bundle_download.file_key, 0);
            listFileDownload.Remove(model.bundle_download);
            UIUtils.UnExpectedErrorNotice();
            return false;
        }
        TopBar.HideTopBar();
        game = loaded;
        game.Node.Parent = root;
        ShowMap(false);
        if (playPromote) (game as IMiniGame)?.HideUiPromote();
        return true;
    }

    /// <summary>The game with its data, not shown yet. Null if anything is missing.</summary>
    MiniGameScreen? Load(MiniGameModel model)
    {
        if (model.download_path == "" || !CheckFileDownloaded(model))
        {
            Log.Error(model.download_path == "" ? "mini-game has no start configuration" : "game not downloaded");
            return null;
        }
        // Also for a package that turns out to be damaged.
        GameAnalytics.TrackEvent("PlayMiniGame", new() { ["game_name"] = model.game_name });
        string name = model.download_path.Split('/')[^1];
        string layout = $"Games/{name}/{name}";
        if (DownloadedPacks.OpenMiniGame(model.download_path) && Stage.Layouts.Has(layout))
            return Stage.Layouts.Make(layout).Get<MiniGameScreen>() is { } screen && screen.LoadData() ? screen : null;
        Log.Error($"The package {model.download_path} holds no game.");
        return null;
    }

    /// <summary>The player has left the window.</summary>
    public void OnPauseByDevice()
    {
        if (IsPlaying()) (game as IMiniGame)?.OnPauseByDevice();
    }

    /// <summary>Back to the hub.</summary>
    public void QuitGame()
    {
        if (!Close()) return;
        RestoreTopBar();
        PopupManager.Instance.OpenPopup(UIConstants.UIMiniGame);
    }

    /// <summary>Back to the map.</summary>
    public void QuitGamePromote()
    {
        if (Close()) RestoreTopBar();
    }

    /// <summary>The saved game is about to be replaced.</summary>
    public void QuitGameSyncData()
    {
        if (!Close()) return;
        RestoreTopBar();
        TopBar.ResetDefault();
    }

    /// <summary>On the way to a hotel level. The caller looks after the top bar.</summary>
    public void QuitGameFinishBuyTicket() => Close();

    bool Close()
    {
        if (!IsPlaying()) return false;
        game!.Node.Destroy();
        game = null;
        ShowMap(true);
        AudioManager.Instance.PlayMusicMap();
        return true;
    }

    /// <summary>A game covers the whole map, so drawing it would be wasted. It keeps running.</summary>
    static void ShowMap(bool shown) => MapController.Instance?.Node.Opacity = shown ? 1 : 0;

    static void RestoreTopBar()
    {
        TopBar.UpdateTopBarConfig();
        TopBar.ShowTopBar();
    }
}
