using Decorate;
using GamePlay;

/// <summary>The way from the start screen to the first thing to play, which runs once, and all downloads of listed files.</summary>
public sealed class DownloadData : SingletonPersistent<DownloadData>
{
    /// <summary>New players wait for nothing that they can do without.</summary>
    public void OnCheckDownloadResource()
    {
        if (GameSupport.IsFirstTimePlay()) Run(FirstTime());
        else DownloadDefine.GetRemoteData(() => Run(LoadConfig()));
    }

    IEnumerator<Wait> FirstTime()
    {
        yield return Wait.Seconds(1);
        LoadTables();
        StartEverything();
    }

    IEnumerator<Wait> LoadConfig()
    {
        yield return Wait.Seconds(1);
        LoadTables();
        var outdated = BundleGamePlayManager.CheckHasBundleForceUpdate();
        if (outdated.Count == 0) Run(LoadData());
        else DownloadFiles(outdated, () => Run(LoadData()), DownloadDataScene.ShowDownload, () => Run(LoadData()));
    }

    IEnumerator<Wait> LoadData()
    {
        yield return Wait.Seconds(.5f);
        StartEverything();
    }

    static void LoadTables()
    {
        TableManager.Instance.Init();
        DownloadedPacks.Open();
    }

    /// <summary>In this order, none waiting for another's own work.</summary>
    void StartEverything()
    {
        Stage.Layouts.Make("Level/World", Stage.Lasting);
        _ = GameEventManager.Instance;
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
        else GameSceneManager.Instance.LoadSceneCustom(SCENE_NAME.Map, DownloadDataScene.ShowLoading);
    }

    /// <summary>One file after the other. <paramref name="onError"/> is called in place of <paramref name="onFinish"/> when one fails.</summary>
    /// <param name="onProgress">From 0 to 1 over all of them.</param>
    public void DownloadFiles(IEnumerable<ModelDownload> listDownload, Action? onFinish = null, Action<float>? onProgress = null, Action? onError = null) =>
        new Node("download", Node).Add<DownloadTrigger>().Begin(listDownload, onFinish, onProgress, onError);
}
