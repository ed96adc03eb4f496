using GamePlay;

/// <summary>The routes and refusals that the "Go" buttons of chapters, daily quests and achievements share.</summary>
public static class GoTo
{
    /// <summary>As a hotel id: whichever the map shows.</summary>
    public const int AnyHotel = -1;

    static UIMap Map => UIMap.Instance!;

    /// <summary>The value of the first entry with that key; the default if it is missing or no number.</summary>
    public static int GetActionDataValueInt(this List<GoButtonActionData> actionData, string key, int defaultValue) =>
        int.TryParse(actionData.Find(entry => entry.key == key)?.value, out int value) ? value : defaultValue;

    public static int GetHotelId(this List<GoButtonActionData> actionData) => actionData.GetActionDataValueInt("hotel_id", AnyHotel);

    public static void Popup(string popupName) => PopupManager.Instance.OpenPopup(popupName);
    public static void MiniGameShop() => Map.OnClickBtnMiniGame(static hub => hub.OnClickBtnShop());

    /// <summary>Refuses by itself: the map's own hint would lie under the popup, at a button that is not shown yet.</summary>
    public static void WatchAds()
    {
        var rule = TableManager.Instance.tableGlobal.watchAdsUnlock;
        if (GameUtils.IsFeatureUnlocked(rule)) Map.OnClickBtnWatchAds();
        else RefuseLocked(rule);
    }

    /// <param name="opener">Closes if the hotel list has to open.</param>
    public static void Play(int hotelId, UIPopup? opener) => InHotel(hotelId, opener, static () => Map.OnClickBtnPlay(null));

    /// <param name="itemId">Null leaves the choice to the upgrade screen.</param>
    public static void Upgrade(int hotelId, UIPopup? opener, int? itemId = null) => InHotel(hotelId, opener, () =>
    {
        Map.OnClickBtnUpgrade(null);
        if (itemId is { } item) UpgradeController.Instance?.AutoSelectItem(item);
    });

    /// <summary>Switches the map first if need be. A hotel whose package is missing starts its download instead.</summary>
    static void InHotel(int hotelId, UIPopup? opener, Action arrived)
    {
        if (hotelId == AnyHotel || hotelId == GamePlayManager.currentHotel) arrived();
        else if (!HotelDataManager.CanPlayNow(hotelId))
        {
            // In this order, so that the opener takes its own layout off the top bar.
            opener?.OnClickBtnClose();
            PopupManager.Instance.OpenPopup<NaviController>(UIConstants.UINavi, list => list.ScrollAndDownload(hotelId));
        }
        else
        {
            UIUtils.ShowLoadIndicator();
            MapController.Instance!.OnChooseHotel(hotelId, 1, () =>
            {
                UIUtils.HideLoadIndicator();
                arrived();
            });
        }
    }

    public static void Refuse(string term, Dictionary<string, string>? values = null) =>
        UIUtils.ShowMsgBox(new() { title = "notice", message = term, yesText = "OK", msgI18n_params = values });

    public static void RefuseLocked(UnlockData rule) => Refuse("unlock_text", rule.GetTextParams());

    public static void RefuseLockedHotel(int hotelId) =>
        Refuse("require_unlock_hotel", new() { ["HOTEL"] = HotelUtils.GetHotelNameI18n(hotelId) });
}
