/// <summary>Every change of scenes. Behind the loading popup the next one is prepared, its bar fills, then the scenes swap.</summary>
public sealed class GameSceneManager : SingletonPersistent<GameSceneManager>
{
    const float ReleaseDelay = .2f, BootBar = 1.5f;

    SceneLoad? loadingScene;
    LoadingController? loadingController;
    Action? afterBar;
    Action<float>? onProgressCallBack;

    /// <param name="allowSceneActivation">False: the scene waits for <see cref="ActiveScene"/>.</param>
    /// <param name="loadSceneDoneCallBack">Runs when the new scene is there, before its first steps.</param>
    public void LoadScene(string sceneName, bool allowSceneActivation = true, Action? loadSceneDoneCallBack = null,
        Action<LoadingController>? onPopupLoaded = null, bool release = true) =>
        LoadBehind(UIConstants.UILoading, sceneName, allowSceneActivation, loadSceneDoneCallBack, onPopupLoaded, release);

    /// <summary>Like <see cref="LoadScene"/>, with the second loading screen.</summary>
    public void LoadSceneNew(string sceneName, bool allowSceneActivation = true, Action? loadSceneDoneCallBack = null,
        Action<LoadingController>? onPopupLoaded = null) =>
        LoadBehind(UIConstants.UILoadingNew, sceneName, allowSceneActivation, loadSceneDoneCallBack, onPopupLoaded, release: true);

    void LoadBehind(string popupName, string sceneName, bool allowSceneActivation, Action? loadSceneDoneCallBack,
        Action<LoadingController>? onPopupLoaded, bool release)
    {
        PopupManager.Instance.OpenPopup<LoadingController>(popupName, popup => loadingController = popup);
        if (loadingController != null) onPopupLoaded?.Invoke(loadingController);
        var (load, popup) = (Start(sceneName, loadSceneDoneCallBack), loadingController);
        afterBar = () =>
        {
            load.OnDone(() =>
            {
                popup?.OnSceneShown();
                if (release) Release(popup);
            });
            load.AllowActivation = true;
        };
        Run(FillBar(load, allowSceneActivation ? afterBar : null));
    }

    SceneLoad Start(string sceneName, Action? done)
    {
        loadingScene = Stage.Scenes.Load(sceneName, done);
        loadingScene.AllowActivation = false;
        return loadingScene;
    }

    /// <summary>The prepared scene may come now.</summary>
    public void ActiveScene()
    {
        if (loadingScene != null) Run(FillBar(loadingScene, afterBar));
    }

    IEnumerator<Wait> FillBar(SceneLoad load, Action? next)
    {
        while (load.Progress < .9f) yield return Wait.Frame;
        if (loadingController is { Alive: true } popup) popup.SwitchScene(next);
        else next?.Invoke();
    }

    /// <summary>Without the popup: the start screen has a bar of its own.</summary>
    /// <param name="allowSceneActivation">False: the scene waits for <see cref="ActiveSceneCustom"/>.</param>
    public void LoadSceneCustom(string sceneName, bool allowSceneActivation, Action<float> onProgress,
        Action? loadSceneDoneCallBack = null)
    {
        Start(sceneName, loadSceneDoneCallBack);
        onProgressCallBack = onProgress;
        if (allowSceneActivation) ActiveSceneCustom();
    }

    /// <summary>Fills the caller's bar, then shows the scene.</summary>
    public void ActiveSceneCustom()
    {
        if (loadingScene != null && onProgressCallBack != null) Run(FillOwnBar(loadingScene, onProgressCallBack));
    }

    IEnumerator<Wait> FillOwnBar(SceneLoad load, Action<float> onProgress)
    {
        while (load.Progress < .9f) yield return Wait.Frame;
        Node.Count(0f, 1f, BootBar, onProgress).Eased(Ease.Linear).Then(() => load.AllowActivation = true);
    }

    public void HideLoadingUi() => Release(loadingController);

    /// <summary>That popup, not one that a later load has opened meanwhile.</summary>
    void Release(LoadingController? popup) => Node.After(ReleaseDelay, () =>
    {
        if (popup is { Alive: true }) popup.Release();
        if (loadingController == popup) loadingController = null;
    });
}
