/// <summary>The player's choices not to see a server popup. They are read anew each time, since the account may have changed.</summary>
public static class EventPopupDataManager
{
    const string NeverKey = "ignored_evt", TodayKey = "settings";

    sealed record EventPopupDontShowToday(int id, string date);

    static DataEventPopup Saved => DataManager.Get().evtPopup;
    static string Today => DateTimeUtils.ToShortDateStringExact(Stage.Current.Clock.DeviceNow);

    public static bool IsDontShowEventId(int id) => LoadDontShowEvent().Contains(id);
    /// <summary>
    /// Compares date texts, so an entry lapses when the device's date changes, though it stays
    /// stored.
    /// </summary>
    public static bool SameDayShown(int id) => LoadDontShowTodayEvent().GetValueOrDefault(id)?.date == Today;

    public static void SaveSettings(EVENT_POPUP_SETTING setting, EventPopupData data)
    {
        if (setting == EVENT_POPUP_SETTING.NONE) return;
        if (setting == EVENT_POPUP_SETTING.DONT_SHOW)
        {
            // Union keeps each id once: 5 added to [3, 5] still gives [3, 5].
            Saved.SetString(NeverKey, JsonUtils.SerializeObject(LoadDontShowEvent().Union([data.id])));
            return;
        }
        var choices = LoadDontShowTodayEvent();
        // Replaces an earlier day's entry, so there is one for each popup.
        choices[data.id] = new(data.id, Today);
        Saved.SetString(TodayKey, JsonUtils.SerializeObject(choices));
    }

    static List<int> LoadDontShowEvent() => Load<List<int>>(NeverKey);
    static Dictionary<int, EventPopupDontShowToday> LoadDontShowTodayEvent() => Load<Dictionary<int, EventPopupDontShowToday>>(TodayKey);

    /// <summary>
    /// Missing or unreadable text gives an empty collection, so callers need no null check, and the
    /// next save overwrites that text.
    /// </summary>
    static T Load<T>(string key) where T : class, new() =>
        JsonUtils.ReadOrLog<T>(Saved.GetString(key), "LoadDictData Exception") ?? new();
}
