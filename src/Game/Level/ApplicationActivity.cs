namespace GamePlay;

/// <summary>Who looks elsewhere finds the level paused.</summary>
public sealed class ApplicationActivity : Component
{
    protected override void OnFocus(bool focused)
    {
        if (!focused) PauseLevel();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) PauseLevel();
    }

    /// <summary>A lesson holds the hotel still by itself.</summary>
    static void PauseLevel()
    {
        if (!PopupManager.Instance.IsNoActivePopup() || TutorialController.hasTut) return;
        if (GamePlayManager.Instance is { inGame: true }) UiTopbarGameplay.Instance?.OnClickBtnPause();
    }
}
