/// <summary>Where the game server is and how often it is asked. It may announce other values.</summary>
public static class APIConstants
{
    sealed class Settings
    {
        public string Url = GameSettings.Current.server, Socket = GameSettings.Current.chat;
        public int Schedule = 3;
        public float[] Retry = [5, 7, 10, 14];
    }

    static readonly PerStage<Settings> settings = new(static () => new());

    public static ref string API_URL => ref settings.Value.Url;
    public static ref string API_SOCKET_URL => ref settings.Value.Socket;

    /// <summary>Seconds between two pushes of saved data.</summary>
    public static ref int DEFAULT_TIME_SCHEDULE => ref settings.Value.Schedule;

    /// <summary>Seconds before the first, second ... new attempt; the last one stays.</summary>
    public static ref float[] DEFAULT_TIME_RETRY => ref settings.Value.Retry;

    /// <summary>What the announced configuration leaves out stays as it is.</summary>
    public static void InitAPIServerCfg()
    {
        if (RemoteServicesController.Instance.apiServerConfig is not { } config) return;
        if (config.api_url != "") API_URL = config.api_url;
        if (config.api_socket_url != "") API_SOCKET_URL = config.api_socket_url;
        if (config.api_schedule_time > 0) DEFAULT_TIME_SCHEDULE = config.api_schedule_time;
        if (config.api_retry_time is { Length: > 0 } delays && delays.All(d => d > 0)) DEFAULT_TIME_RETRY = delays;
    }
}
