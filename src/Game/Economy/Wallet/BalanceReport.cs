/// <summary>What analytics learns of a changed balance.</summary>
public static class BalanceReport
{
    /// <summary>
    /// Sends the event with the caller's own dictionary, which keeps what is written here: one dictionary may go through a
    /// whole list of rewards.
    /// </summary>
    public static void Track(string eventName, Dictionary<string, object>? datas, int before, int change, int after,
        params ReadOnlySpan<(string Key, object Value)> more) =>
        TrackWithoutStep(eventName, datas, before, change, after, [("step", GameAnalytics.GetListPopupParams()), .. more]);

    public static void TrackWithoutStep(string eventName, Dictionary<string, object>? datas, int before, int change, int after,
        params ReadOnlySpan<(string Key, object Value)> more)
    {
        datas ??= [];
        datas["level"] = GameAnalytics.GetLevelFormat();
        foreach (var (key, value) in new[] { ("value_change", change), ("value_after", after), ("value_before", before) })
        {
            datas[key] = value;
            datas[key + "_s"] = value.ToString();
        }
        foreach (var (key, value) in more) datas[key] = value;
        GameAnalytics.TrackEvent(eventName, datas);
    }
}
