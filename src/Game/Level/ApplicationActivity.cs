namespace GamePlay;

/// <summary>Pauses the level or mini-game when the player leaves the window, or as soon as it can be paused.</summary>
public sealed class ApplicationActivity : Component
{
    protected override void OnFocus(bool focused) => Pause(isLeft: !focused);
    protected override void OnPause(bool paused) => Pause(isLeft: paused);

    protected override void OnFrame(float seconds)
    {
        if (Stage.Pointers.PlayerIsAway) Pause(isLeft: true);
    }

    /// <summary>A mini-game is also paused for a player who comes back.</summary>
    static void Pause(bool isLeft)
    {
        if (isLeft) PauseLevel();
        MiniGameController.Instance.OnPauseByDevice();
    }

    /// <summary>A lesson holds the hotel still by itself.</summary>
    static void PauseLevel()
    {
        if (!PopupManager.Instance.IsNoActivePopup() || TutorialController.hasTut || GamePlayManager.hasGameResult) return;
        if (GamePlayManager.Instance is { inGame: true, isPaused: false }) UiTopbarGameplay.Instance?.OnClickBtnPause();
    }
}
