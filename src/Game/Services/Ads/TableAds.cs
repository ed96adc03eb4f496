using Newtonsoft.Json;

/// <summary>The one table that comes from the remote parameters and not from a file.</summary>
public sealed class TableAds
{
    public AdsConfig adsConfig = new();

    /// <summary>A missing or unreadable parameter keeps the current rules.</summary>
    public void TryParseAdsConfig()
    {
        string json = RemoteServicesController.GetRemoteConfigValue("config_ads_android");
        try
        {
            adsConfig = JsonUtils.DeserializeObject<AdsConfig>(json) ?? adsConfig;
        }
        catch (JsonException e)
        {
            Log.Error(e, "TableAds TryParseAdsConfig" + json);
        }
    }
}
