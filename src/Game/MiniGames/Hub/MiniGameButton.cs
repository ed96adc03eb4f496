/// <summary>The map's button for the mini-games.</summary>
public sealed class MiniGameButton : MapButton
{
    protected override string Popup => UIConstants.UIMiniGame;
    protected override UnlockData Rule => Rules.miniGameUnlock;
    protected override bool HasNotice => MiniGameController.CheckHasNoti();

    /// <summary>
    /// The callback can be handed over only once the popup exists, so it goes in through the loaded
    /// handler.
    /// </summary>
    protected override void Open(Action? onHide) => OpenHub(hub => hub.SetOnHideCallBack(onHide));

    public void OpenHub(Action<UIMiniGame>? onLoaded)
    {
        PopupManager.Instance.OpenPopup<UIMiniGame>(Popup, hub => onLoaded?.Invoke(hub));
        // The click is saved only while there is a notice, and before Refresh, so that the button
        // is brought up to date with the click already stored.
        if (HasNotice) MiniGameController.SaveDayClickNoti();
        Refresh();
        GameAnalytics.TrackEvent("ClickBtnMiniGame");
    }
}
