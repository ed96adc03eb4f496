using GamePlay;

/// <summary>For events whose levels are played in the player's own hotels.</summary>
static class EventHotel
{
    /// <summary>Takes the map to the hotel, behind the event's popup. Offers its download if it is not on the device.</summary>
    /// <param name="preventTouch">Covers the popup during the change.</param>
    public static void Enter(int hotel, Node preventTouch, Action onArrived)
    {
        if (hotel != 1 && !BundleGamePlayManager.IsDownloaded(hotel)) AskToDownload(hotel);
        else if (hotel == GamePlayManager.currentHotel) onArrived();
        else SwitchHotel(hotel, preventTouch, onArrived);
    }

    static void SwitchHotel(int hotel, Node preventTouch, Action onArrived)
    {
        UIUtils.ShowLoadIndicator();
        preventTouch.Active = true;
        MapController.Instance!.OnChooseHotel(hotel, 1, () =>
        {
            onArrived();
            preventTouch.Active = false;
            UIUtils.HideLoadIndicator();
        });
    }

    static void AskToDownload(int hotel) => UIUtils.ShowMsgBox(new()
    {
        title = "notice",
        message = "WorldTour/need_download",
        msgI18n_params = new() { ["HOTEL_NAME"] = HotelUtils.GetHotelNameI18n(hotel) },
        yesText = "OK",
        chooseYes = () => PopupManager.Instance.OpenPopup<NaviController>(UIConstants.UINavi, list =>
        {
            if (GameUtils.HasInternet()) list.ScrollAndDownload(hotel);
        }),
    });
}
