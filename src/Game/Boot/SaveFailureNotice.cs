using GamePlay;

/// <summary>Tells the player, once a run, that the disk refuses the save.</summary>
public sealed class SaveFailureNotice : Component
{
    /// <summary>A message box would not pause a level, and a spotlight would cover it.</summary>
    static bool CanInterrupt => Stage.Current.Scenes.Name != SCENE_NAME.DOWNLOAD_DATA && Stage.Current.Find<LoadingController>() == null &&
        (GamePlayManager.Instance is not { inGame: true } || GamePlayManager.hasGameResult) && !UIFocusHelper.Instance.IsActiveFocus();

    protected override void OnFrame(float seconds)
    {
        if (!Stage.Preferences.HasFailed || !CanInterrupt) return;
        Enabled = false;
        UIUtils.Notice("save_failed");
    }
}
