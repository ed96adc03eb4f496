/*
 * Runs the pause popup. The ways to resume all go through GoOn, which unpauses the level, while
 * quitting either loses an endless level at once or hands over to the lose-heart popup. Sound and
 * music each have an on and an off button whose visibility is read back from the current volumes,
 * so a setter must write the volume before it calls ShowSwitches. The help page has its own close
 * button, which listens only while the page is open.
 */
using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>The level waits: go on, leave, sounds and help.</summary>
public sealed class UIGamePause : UIPopup
{
    const float BetweenCards = .2f;

    public Button btnQuit = null!, btnContinue = null!;
    public Button btnSound = null!, btnSoundOff = null!, btnMusic = null!, btnMusicOff = null!;
    public Button btnHelp = null!, btnCloseHelp = null!;
    public BoosterController boosterController = null!;
    public Node uiHelper = null!;
    public List<GameHelpItem> listItemHelp = [];

    /// <summary>
    /// SetMusic starts and stops the music by this name, so it has to match what plays behind the
    /// popup: the level's track during a game, the map's otherwise, also when there is no
    /// GamePlayManager.
    /// </summary>
    static string Music => GamePlayManager.Instance is { inGame: true } ? AudioConstant.Bg_Gameplay : AudioConstant.Bg_Map;

    protected override void OnEnable()
    {
        ShowSwitches();
        AllAdsManager.Instance.ShowInterstitial("Pause");
    }

    protected override void InitEvents()
    {
        btnQuit.AddListener(OnClickBtnQuit);
        btnContinue.AddListener(() => GoOn("PauseContinue"));
        btnSound.AddListener(() => SetSound(0));
        btnSoundOff.AddListener(() => SetSound(1));
        btnMusic.AddListener(() => SetMusic(0));
        btnMusicOff.AddListener(() => SetMusic(1));
        btnHelp.AddListener(OnClickBtnHelp);
        boosterController.CheckRecomentBoost(GamePlayManager.Instance!.currentLevelData);
    }

    public override void OnClickBtnClose() => GoOn("PauseClose");
    public override void OnClickBtnOutSide() => GoOn("PauseOutSide");

    void GoOn(string how)
    {
        // A popup that is already closing ignores further taps, so a quick second tap cannot
        // unpause or report twice.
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
            // An endless run is unpaused and lost right here. Other levels are not unpaused by
            // this method; they get the popup and the quit event below.
            GamePlayManager.Instance!.UnPause();
            GamePlayManager.Instance!.HandleGameLose();
            return;
        }
        PopupManager.Instance.OpenPopup(UIConstants.UILoseHeart);
        EventManager.Fire(new GamePauseQuitEvent());
    }

    void ShowSwitches()
    {
        bool sound = AudioConstant.GetSoundVolume() > 0, music = AudioConstant.GetMusicVolume() > 0;
        (btnSound.Node.Active, btnSoundOff.Node.Active) = (sound, !sound);
        (btnMusic.Node.Active, btnMusicOff.Node.Active) = (music, !music);
    }

    void SetSound(float volume)
    {
        AudioConstant.SetSoundVolume(volume);
        ShowSwitches();
        AudioManager.Instance.PlayButtonAudio();
    }

    void SetMusic(float volume)
    {
        AudioConstant.SetMusicVolume(volume);
        ShowSwitches();
        if (volume > 0) AudioManager.Instance.PlayAudio(Music);
        else AudioManager.Instance.StopSingleAudio(Music);
        AudioManager.Instance.PlayButtonAudio();
    }

    void OnClickBtnHelp()
    {
        uiHelper.Active = true;
        for (int i = 0; i < listItemHelp.Count; i++)
        {
            // Hiding first lets the row appear anew each time the page opens. The delays grow by
            // 0.2 per item: 0 for the first, 0.6 for the fourth.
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
        // Opening the page adds the listener again, so without this a second visit would run this
        // method twice per tap.
        btnCloseHelp.ClearListeners();
        AudioManager.Instance.PlayButtonAudio();
    }
}
