/// <summary>When and how often each server popup was shown on this device, by the device's clock.</summary>
sealed class EventPopupShowTimes
{
    const string EVENT_SHOW_TIMES_KEY = "event_show_times_key";

    sealed record EventPopupShownData(string date, int showTimes);

    Dictionary<int, EventPopupShownData>? loaded;

    Dictionary<int, EventPopupShownData> Shown => loaded ??= Load();
    static DateTime Now => Stage.Current.Clock.DeviceNow;

    public bool IsReachLimitShowBySeconds(int id, int seconds) =>
        seconds != 0 && Shown.TryGetValue(id, out var shown) && (Now - DateOf(shown)).TotalSeconds <= seconds;

    /// <summary>The first question of a new day starts its count.</summary>
    public bool IsReachLimitShowTimesInDay(int id, int limit)
    {
        if (limit <= 0 || !Shown.TryGetValue(id, out var shown)) return false;
        if (DateTimeUtils.IsToday(shown.date)) return shown.showTimes >= limit;
        Save(id, 0);
        return false;
    }

    public void Count(int id) => Save(id, (Shown.GetValueOrDefault(id)?.showTimes ?? 0) + 1);

    /// <summary>The earliest date if it cannot be read.</summary>
    static DateTime DateOf(EventPopupShownData shown) => DateTimeUtils.Parse(shown.date) ?? default;

    void Save(int id, int showTimes)
    {
        Shown[id] = new(DateTimeUtils.GetStringFormatExact(Now), showTimes);
        DataUtils.SetString(EVENT_SHOW_TIMES_KEY, JsonUtils.SerializeObject(Shown));
    }

    static Dictionary<int, EventPopupShownData> Load() => JsonUtils.ReadOrLog<Dictionary<int, EventPopupShownData>>(
        DataUtils.GetString(EVENT_SHOW_TIMES_KEY, ""), "CountEventPopupShownTimes") ?? [];
}
