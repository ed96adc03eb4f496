/// <summary>The map's button for the mini-games.</summary>
public sealed class MiniGameButton : MapButton
{
    protected override string Popup => UIConstants.UIMiniGame;
    protected override UnlockData Rule => Rules.miniGameUnlock;

    /// <summary>
    /// Opens the popup that Popup names. onLoaded may be null and is passed on unchanged.
    /// </summary>
    public void OpenHub(Action<UIPopup>? onLoaded) => PopupManager.Instance.OpenPopup(Popup, onLoaded);
}
