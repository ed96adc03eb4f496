namespace ExternalModules;

/// <summary>When the last interstitial was shown on this device, and how often each place has asked since its own last one.</summary>
static class InterstitialHistory
{
    const string PlacePrefix = "AdPlace_";

    public static readonly SavedMoment LastShown = new("LAST_TIME_SHOW_INTERSTITIAL");

    /// <returns>The new count.</returns>
    public static int CountRequest(string place)
    {
        int count = PlayerPrefsManager.GetInt(PlacePrefix + place) + 1;
        PlayerPrefsManager.SetInt(PlacePrefix + place, count);
        return count;
    }

    public static void ResetRequests(string place) => PlayerPrefsManager.SetInt(PlacePrefix + place, 0);
}
