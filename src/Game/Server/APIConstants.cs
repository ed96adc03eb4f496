/// <summary>Where the game server is. Its own configuration may name another address later.</summary>
public static class APIConstants
{
    static readonly PerStage<string> url = new(static () => GameSettings.Current.server);

    public static string API_URL { get => url.Value; set => url.Value = value; }
}
