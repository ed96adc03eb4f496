namespace ExternalModules;

/// <summary>A date and time of the device in a preference. A missing or unreadable one counts as long ago.</summary>
sealed class SavedMoment(string key)
{
    static DateTime Now => Stage.Current.Clock.DeviceNow;

    public bool IsSet => PlayerPrefsManager.GetString(key) != "";

    public void SetToNow() => PlayerPrefsManager.SetString(key, DateTimeUtils.GetStringFormatExact(Now));

    public bool IsAtLeastAgo(int seconds) =>
        (long)(Now - DateTimeUtils.ParseOrMin(PlayerPrefsManager.GetString(key))).TotalSeconds >= seconds;
}
