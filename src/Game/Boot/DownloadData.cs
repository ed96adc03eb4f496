using Decorate;
using GamePlay;

/// <summary>The way from the start screen to the first thing to play, which runs once, and all downloads of listed files.</summary>
public sealed class DownloadData : SingletonPersistent<DownloadData>
{
    /// <summary>The latest download has failed for the disk, not for the connection.</summary>
    public bool DiskRefused { get; set; }

    /// <summary>New players wait for nothing that they can do without.</summary>
    public void OnCheckDownloadResource()
    {
        if (!GameSupport.IsFirstTimePlay())
        {
            DownloadDefine.GetRemoteData(() => Run(LoadTables(CheckPackages)));
            return;
        }
        foreach (string next in new[] { "Loading/UILoading", "Level/World", "Hotels/hotel1" }) Stage.Layouts.Warm(next);
        Run(LoadTables(StartEverything));
    }

    /// <summary>On another thread, for the start screen to stay in motion.</summary>
    IEnumerator<Wait> LoadTables(Action next)
    {
        var (tables, newer) = (TableManager.Instance, TableManager.HasNewer);
        var work = Stage.Expect(Task.WhenAll(Task.Run(() => tables.Init(newer)), DownloadedPacks.VerifyAll()));
        yield return Wait.Seconds(1);
        yield return Wait.Until(() => work.IsCompleted);
        if (work.IsFaulted)
        {
            Log.Error(work.Exception.GetBaseException(), "Tables");
            UIUtils.UnExpectedErrorNotice();
            yield break;
        }
        tables.HandOver();
        DownloadedPacks.Open();
        next();
    }

    void CheckPackages()
    {
        var outdated = BundleGamePlayManager.CheckHasBundleForceUpdate();
        if (outdated.Count == 0) Run(LoadData());
        else BundleGamePlayManager.Update(outdated, DownloadDataScene.ShowDownload, () => Run(LoadData()));
    }

    IEnumerator<Wait> LoadData()
    {
        yield return Wait.Seconds(.5f);
        StartEverything();
    }

    /// <summary>In this order, none waiting for another's own work.</summary>
    void StartEverything()
    {
        Stage.Layouts.Make("Level/World", Stage.Lasting);
        _ = GameEventManager.Instance;
        _ = SupportListener.Instance;
        _ = GameSocketManager.Instance;
        GamePlayDataManager.Instance.GetGeneralData();
        GameManager.Instance.Init();
        IAPManager.Instance.InitProductPrice();
        AssetbundleLoader.PreloadAssetBundle();
        APIServerManager.Instance.DoLogin();
        BundleGamePlayManager.CheckHasBundleAutoUpdate();
        EventPopupManager.Instance.FetchEventPopupData();
        EventHT.APIManager.StartGame();
        EventEndless.APIManager.StartGame();
        WordFilterManager.Init();
        DecorateDataManager.Instance.LoadData();
        DecorateManager.CheckHasBundleAutoUpdate();
        LoadNextScene();
        MiniGameController.CheckHasFileToDownload();
        ChapterManager.AddScoreForOldUser();
    }

    /// <summary>New players begin to play at once; everybody else comes to the map.</summary>
    public void LoadNextScene()
    {
        if (GameSupport.IsFirstTimePlay()) APIManager.LoadToGameplayFirstTime();
        else GameSceneManager.Instance.LoadSceneCustom(SCENE_NAME.MAP, allowSceneActivation: true, DownloadDataScene.ShowLoading);
    }

    /// <summary>
    /// One file after the other. <paramref name="onError"/> is called in place of <paramref name="onFinish"/> when one fails.
    /// </summary>
    /// <param name="onProgress">From 0 to 1 over all of them.</param>
    public void DownloadFiles(IEnumerable<ModelDownload> listDownload, Action? onFinish = null, Action<float>? onProgress = null,
        Action? onError = null) =>
        new Node("download", Node).Add<DownloadTrigger>().Begin(listDownload, onFinish, onProgress, onError);
}
