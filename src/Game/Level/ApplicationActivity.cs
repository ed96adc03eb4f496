namespace GamePlay;

/// <summary>Pauses the level or mini-game when the player leaves the window.</summary>
public sealed class ApplicationActivity : Component
{
    protected override void OnFocus(bool focused)
    {
        if (!focused) PauseLevel();
        MiniGameController.Instance.OnPauseByDevice();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) PauseLevel();
        MiniGameController.Instance.OnPauseByDevice();
    }

    /// <summary>A lesson holds the hotel still by itself.</summary>
    static void PauseLevel()
    {
        if (!PopupManager.Instance.IsNoActivePopup() || TutorialController.hasTut) return;
        if (GamePlayManager.Instance is { inGame: true }) UiTopbarGameplay.Instance?.OnClickBtnPause();
    }
}
