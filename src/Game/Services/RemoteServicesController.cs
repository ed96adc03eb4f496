using GamePlay;
using Newtonsoft.Json;

/// <summary>
/// Fetches, once a run, what can be changed without a new version of the game, and decides when the start goes on: at once
/// for a new player or without a network, otherwise when the answer is there, but never later than after some seconds.
/// </summary>
public sealed partial class RemoteServicesController : SingletonPersistent<RemoteServicesController>
{
    const string ServerConfig = "api_config_LIVE", KeptServerConfig = "remote_api_config";
    const float LongestWait = 5, BeforeStart = .1f;

    static readonly PerStage<Dictionary<string, string>> values = new(static () => []);

    bool isCallDownloadData;

    /// <summary>Null until a configuration was parsed.</summary>
    public APIServerCfg? apiServerConfig { get; set; }

    /// <summary>Empty when the parameter is not there.</summary>
    public static string GetRemoteConfigValue(string key) => values.Value.GetValueOrDefault(key, "");

    protected override void OnStart()
    {
        FetchDataAsync();
        CallAnalytics(static service => service.SetCrashUser(DataLoginUtils.SyncUserId.ToString()));
        if (!InternetManager.HasInternet() || GameSupport.IsFirstTimePlay()) InitDownloadData();
        else this.InvokeSafe(InitDownloadData, LongestWait);
    }

    void InitDownloadData() => Run(StartOnce());

    /// <summary>Only the first call starts the boot chain.</summary>
    IEnumerator<Wait> StartOnce()
    {
        yield return Wait.Seconds(BeforeStart);
        if (isCallDownloadData) yield break;
        isCallDownloadData = true;
        DownloadData.Instance.OnCheckDownloadResource();
    }

    void FetchDataAsync() => Stage.Http.Get(GameSettings.Current.remoteParameters, reply =>
    {
        InitDownloadData();
        if (!reply.IsSuccess) return;
        ReadValues(reply.Text);
        OnFetchDataComplete();
    });

    internal static void ReadValues(string json)
    {
        try
        {
            values.Value = JsonUtils.DeserializeObject<Dictionary<string, string>>(json) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error(e, "Remote parameters");
        }
    }

    void OnFetchDataComplete()
    {
        TableManager.Instance.tableAds.TryParseAdsConfig();
        AllAdsManager.Instance.DoStart();
        ParseAPIServerCfg();
        CountryLookup.GetPlayerCountry(apiServerConfig?.api_get_country);
        APIConstants.InitAPIServerCfg();
    }

    /// <summary>The last good configuration stands in for one that cannot be read.</summary>
    public void ParseAPIServerCfg()
    {
        string text = GetRemoteConfigValue(ServerConfig);
        if (text == "") return;
        if (Read(text) is { } config)
        {
            apiServerConfig = config;
            PlayerPrefsManager.SetString(KeptServerConfig, text);
            return;
        }
        if (Read(PlayerPrefsManager.GetString(KeptServerConfig)) is { } kept) apiServerConfig = kept;
    }

    static APIServerCfg? Read(string text)
    {
        try
        {
            return JsonUtils.DeserializeObject<APIServerCfg>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
