using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>The level waits: go on, leave, sounds and help.</summary>
public sealed class UIGamePause : UIPopup
{
    const float BetweenCards = .2f;

    public Button btnQuit = null!, btnContinue = null!;
    public Button btnHelp = null!, btnCloseHelp = null!;
    public BoosterController boosterController = null!;
    public Node uiHelper = null!;
    public List<GameHelpItem> listItemHelp = [];

    protected override void OnEnable() => AllAdsManager.Instance.ShowInterstitial("Pause");

    protected override void InitEvents()
    {
        btnQuit.AddListener(OnClickBtnQuit);
        btnContinue.AddListener(() => GoOn("PauseContinue"));
        btnHelp.AddListener(OnClickBtnHelp);
        boosterController.CheckRecomentBoost(GamePlayManager.Instance!.currentLevelData);
    }

    public override void OnClickBtnClose() => GoOn("PauseClose");
    public override void OnClickBtnOutSide() => GoOn("PauseOutSide");

    void GoOn(string how)
    {
        if (IsClosing) return;
        GamePlayManager.Instance!.UnPause();
        OnHideAnimation();
        EventManager.Fire(new GamePauseContinueEvent());
        GameAnalytics.TrackEvent(how);
    }

    void OnClickBtnQuit()
    {
        if (IsClosing) return;
        OnHideAnimation();
        if (GamePlayManager.IsEndless)
        {
            GamePlayManager.Instance!.UnPause();
            GamePlayManager.Instance!.HandleGameLose();
            return;
        }
        PopupManager.Instance.OpenPopup(UIConstants.UILoseHeart);
        EventManager.Fire(new GamePauseQuitEvent());
    }

    void OnClickBtnHelp()
    {
        uiHelper.Active = true;
        for (int i = 0; i < listItemHelp.Count; i++)
        {
            listItemHelp[i].Hide();
            listItemHelp[i].ShowAnim(i * BetweenCards);
        }
        // The tap that opens the page must not close it.
        Node.After(BetweenCards, () => btnCloseHelp.AddListener(OnClickBtnCloseHelp));
        GameAnalytics.TrackEvent("ClickHelpButton");
        AudioManager.Instance.PlayButtonAudio();
    }

    void OnClickBtnCloseHelp()
    {
        uiHelper.Active = false;
        btnCloseHelp.ClearListeners();
        AudioManager.Instance.PlayButtonAudio();
    }
}
