namespace GamePlay;

/// <summary>Pauses the level or mini-game when the player leaves the window, or as soon after that as it can pause.</summary>
public sealed class ApplicationActivity : Component
{
    protected override void OnFocus(bool focused) => PauseIf(!focused);
    protected override void OnPause(bool paused) => PauseIf(paused);
    protected override void OnFrame(float seconds) => PauseIf(Stage.Pointers.PlayerIsAway);

    static void PauseIf(bool isAway)
    {
        if (!isAway) return;
        PauseLevel();
        MiniGameController.Instance.OnPauseByDevice();
    }

    /// <summary>A lesson holds the hotel still by itself.</summary>
    static void PauseLevel()
    {
        if (!PopupManager.Instance.IsNoActivePopup() || TutorialController.hasTut || GamePlayManager.hasGameResult) return;
        if (GamePlayManager.Instance is { inGame: true, isPaused: false }) UiTopbarGameplay.Instance?.OnClickBtnPause();
    }
}
