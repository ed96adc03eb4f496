/// <summary>The game server's settings, as it announces them.</summary>
public sealed class APIServerCfg
{
    public string api_url = "";

    /// <summary>Says in which country the player is.</summary>
    public string api_get_country = "";
    public string api_socket_url = "";

    // Seconds.
    public int api_schedule_time = 3;
    public int api_timeout_request = 5;
    public float[]? api_retry_time;
}
