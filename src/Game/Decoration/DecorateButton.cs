/// <summary>The map's button for the decoration scene.</summary>
public sealed class DecorateButton : MapButton
{
    protected override string Popup => UIConstants.UITaskDecorate;
    protected override UnlockData Rule => Rules.unlockDecorate;

    protected override void Open(Action? onHide)
    {
        TopBarManager.Instance.HideTopBar();
        TopBarManager.Instance.ClearTopBarConfig();
        GameSceneManager.Instance.LoadScene(SCENE_NAME.Decorate);
    }
}
