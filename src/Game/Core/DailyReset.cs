/// <summary>
/// The rule for what starts anew every day. Any screen may have been open over midnight, so a feature checks its date before each
/// read, count and price; screens that show such a value listen to <see cref="NewDayEvent"/>.
/// </summary>
public static class DailyReset
{
    /// <summary>Runs the reset if the device's date has changed since the last one, in either direction.</summary>
    /// <param name="dateKey">Where the feature keeps the time of its last reset. Its first day needs none.</param>
    public static void Check(string dateKey, Action reset)
    {
        var saved = DataManager.Get().common;
        string last = saved.GetString(dateKey);
        if (DateTimeUtils.IsToday(last)) return;
        saved.SetString(dateKey, DateTimeUtils.GetStringFormatExact(Stage.Current.Clock.DeviceNow));
        if (last != "") reset();
    }
}
