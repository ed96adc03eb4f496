using GamePlay;

/// <summary>The way from the start screen to the first thing to play. It runs once.</summary>
public sealed class DownloadData : SingletonPersistent<DownloadData>
{
    public void OnCheckDownloadResource() => Run(GameSupport.IsFirstTimePlay() ? FirstTime() : LoadConfig());

    IEnumerator<Wait> FirstTime()
    {
        yield return Wait.Seconds(1);
        TableManager.Instance.Init();
        StartEverything();
    }

    IEnumerator<Wait> LoadConfig()
    {
        yield return Wait.Seconds(1);
        TableManager.Instance.Init();
        yield return Wait.Seconds(.5f);
        StartEverything();
    }

    /// <summary>In this order, none waiting for another's own work.</summary>
    void StartEverything()
    {
        Stage.Layouts.Make("Level/World", Stage.Lasting);
        GamePlayDataManager.Instance.GetGeneralData();
        GameManager.Instance.Init();
        LoadNextScene();
    }

    /// <summary>New players begin to play at once; everybody else comes to the map.</summary>
    public void LoadNextScene()
    {
        if (GameSupport.IsFirstTimePlay()) APIManager.LoadToGameplayFirstTime();
        else GameSceneManager.Instance.LoadSceneCustom(SCENE_NAME.Map, DownloadDataScene.ShowProgress);
    }
}
